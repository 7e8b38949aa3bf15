namespace Vesk.Tutorial;

/// <summary>What a tap on the guide's words does.</summary>
enum ScriptState
{
    /// <summary>Nothing, until somebody goes on with the script.</summary>
    Held,

    /// <summary>It shows the next row.</summary>
    Playing,

    /// <summary>It begins what the row stands for.</summary>
    Armed
}
