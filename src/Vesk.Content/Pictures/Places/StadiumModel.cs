using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>A stadium of a grade as the map shows it: ground, stands, roof and whatever its grade adds.</summary>
static class StadiumModel
{
    static readonly Book book = GameData.Installed.Read<Book>("world/stadiums.json");
    static readonly StadiumSize[] grades = [.. book.Grades.OrderBy(size => size.Grade)];

    static readonly Color white = Color.Hex("F7FAF8"), grey = Color.Hex("DCE4E6"), grass = Color.Hex("9FDBA0"), lamp = Color.Hex("FFFDF0"), gold = Color.Hex("FFC93C"), hedge = Color.Hex("2F9D63");
    static readonly Color rib = Color.Lerp(white, grey, 0.7f);

    /// <summary>The first two are opposite each other.</summary>
    static readonly (int X, int Z)[] corners = [(1, 1), (-1, -1), (-1, 1), (1, -1)];

    public static int Grades => grades.Length;

    /// <param name="power">The colour of its seats and of the band around it.</param>
    public static Model Build(int grade, Color power)
    {
        var size = grades[Math.Clamp(grade, 1, Grades) - 1];
        var model = new Model();
        AddGround(model, size);
        model.Layer++;
        AddPitch(model, size);
        model.Layer++;
        if (size.Grade == 1) AddClubhouse(model, power);
        else if (size.Stands > 0) AddStands(model, size, power);
        else AddBowl(model, size, power);
        AddMasts(model, size);
        if (size.Towers) AddTowers(model, size, power);
        if (size.Fins) AddFins(model, size);
        if (size.Arches) AddArches(model, size, power);
        if (size.Crown) AddCrown(model, size);
        return model;
    }

    static void AddGround(Model model, StadiumSize size)
    {
        for (var i = 0; i < StadiumSize.Steps; i++)
        {
            var (a, b) = (size.At(i, 3, 0), size.At(i + 1, 3, 0));
            var (c, d) = (size.At(i, 2.2f, 0), size.At(i + 1, 2.2f, 0));
            model.Add(white, Vector3.UnitY, a, b, d, c);
            model.Add(grass, Vector3.UnitY, c, d, Vector3.Zero);
        }
    }

    static void AddPitch(Model model, StadiumSize size)
    {
        var pitch = book.Pitch;
        var (halfLength, halfWidth) = size.Stands > 0 ? (pitch.Grades1To4[0], pitch.Grades1To4[1]) : (pitch.Grades5To10[0], pitch.Grades5To10[1]);
        Color light = Color.Hex("54CB7F"), dark = Color.Hex("3FB96C");
        void Flat(Color color, float x0, float z0, float x1, float z1) => model.Add(color, Vector3.UnitY, new(x0, 0, z0), new(x1, 0, z0), new(x1, 0, z1), new(x0, 0, z1));
        var stripe = halfLength * 2 / pitch.Stripes;
        for (var i = 0; i < pitch.Stripes; i++) Flat(i % 2 == 0 ? light : dark, -halfLength + i * stripe, -halfWidth, -halfLength + (i + 1) * stripe, halfWidth);

        model.Layer++;
        var line = pitch.Line / 2;
        var (l, w) = (halfLength - 0.6f, halfWidth - 0.6f);
        var (boxLength, boxWidth) = (pitch.Box[0], pitch.Box[1]);
        void Chalk(float x0, float z0, float x1, float z1) => Flat(white, x0, z0, x1, z1);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Chalk(-l, side * w - line, l, side * w + line);
            Chalk(side * l - line, -w, side * l + line, w);
            Chalk(side * (l - boxLength) - line, -boxWidth, side * (l - boxLength) + line, boxWidth);
            foreach (var end in (ReadOnlySpan<float>)[-boxWidth, boxWidth]) Chalk(MathF.Min(side * l, side * (l - boxLength)), end - line, MathF.Max(side * l, side * (l - boxLength)), end + line);
        }
        Chalk(-line, -w, line, w);
        for (var i = 0; i < 24; i++)
        {
            Vector3 On(int step, float radius) => Round(step, 24) * radius;
            model.Add(white, Vector3.UnitY, On(i, pitch.Circle - line), On(i + 1, pitch.Circle - line), On(i + 1, pitch.Circle + line), On(i, pitch.Circle + line));
        }
    }

    /// <summary>Grade 1 has no stands: a clubhouse under a coloured roof, hedges and corner flags.</summary>
    static void AddClubhouse(Model model, Color power)
    {
        const float half = 5.4f, front = 11.6f, back = 15, eaves = 2.6f, ridge = 5.2f;
        model.Box(white, new(-half, 0, front), new(half, eaves, back));
        model.AddPlain(Color.Lerp(power, Color.Black, 0.45f), new(-0.9f, 0, front - 0.04f), new(0.9f, 0, front - 0.04f), new(0.9f, 2, front - 0.04f), new(-0.9f, 2, front - 0.04f));
        var middle = (front + back) / 2;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var foot = middle + side * 2.4f;
            model.Add(power, Vector3.Normalize(new(0, 2.4f, side * (ridge - eaves))), new(-half - 0.6f, eaves, foot), new(half + 0.6f, eaves, foot), new(half + 0.6f, ridge, middle), new(-half - 0.6f, ridge, middle));
            model.Add(white, new(side, 0, 0), new(side * half, eaves, front), new(side * half, eaves, back), new(side * half, ridge, middle));
            model.Box(hedge, new(side * 11 - 3.5f, 0, 12), new(side * 11 + 3.5f, 1.3f, 13.2f));
        }
        foreach (var (x, z) in corners)
        {
            var pole = new Vector3(x * 14.9f, 0, z * 9.6f);
            model.AddPlain(white, pole + new Vector3(-0.14f, 0, 0), pole + new Vector3(0.14f, 0, 0), pole + new Vector3(0.14f, 3.4f, 0), pole + new Vector3(-0.14f, 3.4f, 0));
            model.AddPlain(power, pole + new Vector3(0.14f, 3.4f, 0), pole + new Vector3(2, 2.75f, 0), pole + new Vector3(0.14f, 2.1f, 0));
        }
    }

    /// <summary>Grades 2 to 4: more roofed stands with each grade. The smallest has two benches in place of the second stand.</summary>
    static void AddStands(Model model, StadiumSize size, Color power)
    {
        ReadOnlySpan<(float Turn, float Distance, float Half)> places = [(0, 11.4f, 12), (180, 11.4f, 12), (90, 16.8f, 6.6f), (270, 16.8f, 6.6f)];
        var stands = size.Grade == 2 ? 1 : size.Stands;
        foreach (var (turn, distance, half) in places[..stands]) AddStand(model, power, size.Height, turn, distance, half);
        if (size.Grade != 2) return;
        foreach (var x in (ReadOnlySpan<float>)[-9.2f, 1.8f]) model.Box(power, new(x, 0, -13.2f), new(x + 7.4f, 1.7f, -11.6f));
    }

    static void AddStand(Model model, Color power, float height, float turn, float distance, float half)
    {
        const int rows = 5, bays = 10;
        var depth = height * 0.9f;
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        Vector3 At(float along, float out_, float y) => new(along * cos + (distance + out_) * sin, y, (distance + out_) * cos - along * sin);
        var outwards = new Vector3(sin, 0, cos);
        var slope = Vector3.Normalize(new Vector3(-sin * height, depth, -cos * height));
        var seats = (int)(half * 2.4f);
        for (var row = 0; row < rows; row++)
            for (var seat = 0; seat < seats; seat++)
            {
                var (x0, x1) = (-half + seat * 2 * half / seats, -half + (seat + 1) * 2 * half / seats);
                var (o0, o1) = (row * depth / rows, (row + 1) * depth / rows);
                var (y0, y1) = (0.6f + row * (height - 0.6f) / rows, 0.6f + (row + 1) * (height - 0.6f) / rows);
                model.Add(SeatColor(power, (int)turn * 997 + row * 61 + seat), slope, At(x0, o0, y0), At(x1, o0, y0), At(x1, o1, y1), At(x0, o1, y1));
            }
        model.Add(white, outwards, At(-half, depth, 0), At(half, depth, 0), At(half, depth, height), At(-half, depth, height));
        model.Add(power, outwards, At(-half, depth + 0.05f, height * 0.45f), At(half, depth + 0.05f, height * 0.45f), At(half, depth + 0.05f, height * 0.75f), At(-half, depth + 0.05f, height * 0.75f));
        var along = new Vector3(cos, 0, -sin);
        foreach (var end in (ReadOnlySpan<float>)[-1, 1]) model.Add(white, along * end, At(end * half, 0, 0), At(end * half, depth, 0), At(end * half, depth, height), At(end * half, 0, 0.6f));
        for (var bay = 0; bay < bays; bay++)
        {
            var (x0, x1) = (-half + bay * 2 * half / bays, -half + (bay + 1) * 2 * half / bays);
            model.Add(bay % 2 == 0 ? white : rib, Vector3.UnitY, At(x0, 1.2f, height + 2.4f), At(x1, 1.2f, height + 2.4f), At(x1, depth + 0.5f, height + 1.6f), At(x0, depth + 0.5f, height + 1.6f));
        }
        model.Add(white, outwards, At(-half, depth + 0.4f, height), At(half, depth + 0.4f, height), At(half, depth + 0.5f, height + 1.6f), At(-half, depth + 0.5f, height + 1.6f));
    }

    /// <summary>From grade 5: one profile swept all round.</summary>
    static void AddBowl(Model model, StadiumSize size, Color power)
    {
        const int rows = 14, seats = 2;
        // How far the seats reach in from the wall.
        var deep = size.HalfWidth - 9.4f;
        for (var i = 0; i < StadiumSize.Steps; i++)
        {
            var outwards = Vector3.Normalize(size.At(i, 1, 0) - size.At(i, 0, 0) + size.At(i + 1, 1, 0) - size.At(i + 1, 0, 0));
            var (here, next) = (TopAt(size, i), TopAt(size, i + 1));
            // Heights are shares of the wall, and metres above it.
            void Band(Color color, Vector3 normal, float in0, float y0, float in1, float y1, float above0 = 0, float above1 = 0) =>
                model.Add(color, normal, size.At(i, -in0, y0 * here + above0), size.At(i + 1, -in0, y0 * next + above0), size.At(i + 1, -in1, y1 * next + above1), size.At(i, -in1, y1 * here + above1));

            Band(grey, outwards, 0, 0, 0, 0.12f);
            Band(i % 2 == 0 ? white : Color.Lerp(white, power, 0.28f), outwards, 0, 0.12f, 0, 0.42f);
            Band(white, outwards, 0, 0.42f, 0, 0.52f);
            Band(power, outwards, 0, 0.52f, 0, 0.8f);
            Band(white, outwards, 0, 0.8f, 0, 1);

            var inwards = Vector3.Normalize(-outwards * size.Height + Vector3.UnitY * deep);
            for (var row = 0; row < rows; row++)
            {
                var (from, to) = (row / (float)rows, (row + 1) / (float)rows);
                // A white step between two tiers.
                var step = size.Tiers > 1 && row == rows / 2 || size.Tiers > 2 && row == rows - 2;
                for (var seat = 0; seat < (step ? 1 : seats); seat++)
                {
                    Vector3 At(float which, float share) => Vector3.Lerp(
                        size.At(i, -deep * (1 - share), 0.5f + (here - 0.5f) * share), size.At(i + 1, -deep * (1 - share), 0.5f + (next - 0.5f) * share), which / (step ? 1 : seats));
                    // The step is narrower than a row of seats.
                    var end = step ? from + (to - from) * 0.55f : to;
                    model.Add(step ? white : SeatColor(power, (row * 911 + i) * seats + seat), inwards, At(seat, from), At(seat + 1, from), At(seat + 1, end), At(seat, end));
                    if (step) model.Add(power, inwards, At(0, end), At(1, end), At(1, to), At(0, to));
                }
            }
            if (size.Roof <= 0)
            {
                Band(white, Vector3.UnitY, 0, 1, 0.9f, 1);
                continue;
            }
            var color = i % 3 == 0 ? rib : white;
            Band(white, outwards, 0, 1, 0, 1, 0, 1.5f);
            Band(color, Vector3.UnitY, 0, 1, size.Roof * 0.5f, 1, 1.5f, 1.8f);
            Band(color, Vector3.UnitY, size.Roof * 0.5f, 1, size.Roof, 1, 1.8f, 1.9f);
            if (size.Fins) Band(size.Crown ? gold : lamp, Vector3.UnitY, size.Roof, 1, size.Roof + 0.7f, 1, 1.92f, 1.92f);
        }
    }

    /// <summary>The height of the wall at a step. On the first grade with fins, the roof swings up at both ends.</summary>
    static float TopAt(StadiumSize size, int step)
    {
        var along = size.At(step, 0, 0).X / size.HalfLength;
        return size.Height + (size is { Fins: true, Arches: false } ? 4.5f * along * along - 1 : 0);
    }

    static void AddMasts(Model model, StadiumSize size)
    {
        foreach (var (x, z) in corners[..size.Masts])
        {
            var foot = new Vector3(x * (size.HalfLength * 0.93f), 0, z * (size.HalfWidth * 0.95f));
            var head = foot + Vector3.UnitY * size.MastHeight;
            for (var y = 0f; y < size.MastHeight; y += 3)
                model.Box(white, foot + new Vector3(-0.28f, y, -0.28f), foot + new Vector3(0.28f, MathF.Min(y + 3, size.MastHeight), 0.28f));
            var across = Vector3.Normalize(new Vector3(-z, 0, x)) * 2.7f;
            var lean = Vector3.Normalize(new Vector3(x, 0, z)) * 0.9f;
            model.AddPlain(lamp, head - across, head + across, head + across + lean + Vector3.UnitY * 3.4f, head - across + lean + Vector3.UnitY * 3.4f);
        }
    }

    static void AddTowers(Model model, StadiumSize size, Color power)
    {
        foreach (var (x, z) in corners)
        {
            var foot = new Vector3(x * size.HalfLength * 0.87f, 0, z * size.HalfWidth * 0.87f);
            Cylinder(model, white, foot, 2.7f, size.Height + 4.2f);
            Cone(model, power, foot + Vector3.UnitY * (size.Height + 4.2f), 3.7f, 4.6f);
        }
    }

    static void AddFins(Model model, StadiumSize size)
    {
        for (var i = 0; i < StadiumSize.Steps; i += 3)
        {
            var (foot, top) = (size.At(i, 1.5f, 0), size.At(i, 0.6f, TopAt(size, i) + 1.6f));
            var out_ = Vector3.Normalize(size.At(i, 1, 0) - size.At(i, 0, 0));
            var across = new Vector3(-out_.Z, 0, out_.X) * 0.35f;
            model.Add(white, out_, foot - across, foot + across, top + across, top - across);
        }
    }

    /// <summary>Two arches side by side; on a stadium with a crown they cross.</summary>
    static void AddArches(Model model, StadiumSize size, Color power)
    {
        const int pieces = 40;
        const float rise = 12, thick = 1.2f;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var end = size.At(size.Crown ? 8 : 5, -1, 0);
            var (from, to) = (new Vector3(-end.X, 0, end.Z * side), new Vector3(end.X, 0, size.Crown ? -end.Z * side : end.Z * side));
            Vector3 On(int step)
            {
                var (sin, cos) = MathF.SinCos(step * MathF.PI / pieces);
                return Vector3.Lerp(from, to, (1 - cos) / 2) + Vector3.UnitY * (size.Height + 1.4f + sin * rise);
            }
            for (var i = 0; i < pieces; i++) model.AddPlain(size.Crown ? white : power, On(i), On(i + 1), On(i + 1) + Vector3.UnitY * thick, On(i) + Vector3.UnitY * thick);
        }
    }

    static void AddCrown(Model model, StadiumSize size)
    {
        for (var i = 0; i < 12; i++) Cone(model, gold, size.At(i * 6, -0.8f, size.Height + 1.5f), 1.6f, 6.4f);
    }

    static void Cylinder(Model model, Color color, Vector3 foot, float radius, float height)
    {
        for (var i = 0; i < 10; i++)
        {
            var (a, b) = (Round(i, 10) * radius, Round(i + 1, 10) * radius);
            for (var y = 0f; y < height; y += height / 3)
                model.Add(color, Vector3.Normalize(a + b), foot + a + Vector3.UnitY * y, foot + b + Vector3.UnitY * y, foot + b + Vector3.UnitY * (y + height / 3), foot + a + Vector3.UnitY * (y + height / 3));
        }
    }

    static void Cone(Model model, Color color, Vector3 foot, float radius, float height)
    {
        for (var i = 0; i < 10; i++)
        {
            var (a, b) = (Round(i, 10) * radius, Round(i + 1, 10) * radius);
            model.Add(color, Vector3.Normalize((a + b) / 2 + Vector3.UnitY * radius / height), foot + a, foot + b, foot + Vector3.UnitY * height);
        }
    }

    static Vector3 Round(int step, int of) => new(MathF.Cos(step * MathF.Tau / of), 0, MathF.Sin(step * MathF.Tau / of));

    /// <summary>Most seats show the colour; here and there somebody wears white, or something dark.</summary>
    static Color SeatColor(Color power, int seat) => new SeededDice(seat + 1).Next() switch
    {
        < 0.13f => Color.Lerp(power, white, 0.85f),
        < 0.2f => Color.Lerp(power, Color.Black, 0.35f),
        _ => power
    };

    sealed record Book(StadiumSize[] Grades, Pitch Pitch);

    /// <param name="Grades1To4">Half its length and half its width.</param>
    /// <param name="Box">Length and half the width of a penalty area.</param>
    sealed record Pitch(float[] Grades1To4, float[] Grades5To10, int Stripes, float Line, float Circle, float[] Box);
}
