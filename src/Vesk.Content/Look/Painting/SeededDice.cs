namespace Vesk.Content;

/// <summary>Numbers from 0 to 1 that look random and are the same each time, so that pictures don't flicker.</summary>
struct SeededDice(int seed)
{
    uint state = (uint)seed * 2654435761 + 0x9E3779B9;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }
}
