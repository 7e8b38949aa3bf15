using System.Numerics;
using System.Text.Json;
using Kiln;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>A stadium of a grade as the map shows it: ground, stands, roof and whatever its grade adds.</summary>
static class StadiumModel
{
    static readonly StadiumSize[] grades = [.. GameData.Installed.Read<JsonElement>("world/stadiums.json").GetProperty("grades").Deserialize<StadiumSize[]>(GameData.Json)!.OrderBy(size => size.Grade)];

    static readonly Color white = Color.Hex("F7FAF8"), grey = Color.Hex("DCE4E6"), grass = Color.Hex("9FDBA0"), lamp = Color.Hex("FFFDF0"), gold = Color.Hex("FFC93C");
    static readonly Color[] crowd = [Color.Hex("FFFFFF"), Color.Hex("E9B48E"), Color.Hex("1C3F3A")];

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
        if (size.Stands > 0) AddStands(model, size, power);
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
        var (halfLength, halfWidth) = size.Stands > 0 ? (16f, 10.6f) : (13f, 8.6f);
        Color light = Color.Hex("54CB7F"), dark = Color.Hex("3FB96C");
        void Flat(Color color, float x0, float z0, float x1, float z1) => model.Add(color, Vector3.UnitY, new(x0, 0, z0), new(x1, 0, z0), new(x1, 0, z1), new(x0, 0, z1));
        for (var i = 0; i < 8; i++) Flat(i % 2 == 0 ? light : dark, -halfLength + i * halfLength / 4, -halfWidth, -halfLength + (i + 1) * halfLength / 4, halfWidth);

        model.Layer++;
        const float line = 0.14f;
        var (l, w) = (halfLength - 0.6f, halfWidth - 0.6f);
        void Chalk(float x0, float z0, float x1, float z1) => Flat(white, x0, z0, x1, z1);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Chalk(-l, side * w - line, l, side * w + line);
            Chalk(side * l - line, -w, side * l + line, w);
            Chalk(side * (l - 3.4f) - line, -3.6f, side * (l - 3.4f) + line, 3.6f);
            foreach (var end in (ReadOnlySpan<float>)[-3.6f, 3.6f]) Chalk(MathF.Min(side * l, side * (l - 3.4f)), end - line, MathF.Max(side * l, side * (l - 3.4f)), end + line);
        }
        Chalk(-line, -w, line, w);
        for (var i = 0; i < 24; i++)
        {
            Vector3 On(int step, float radius) => new(MathF.Cos(step * MathF.PI / 12) * radius, 0, MathF.Sin(step * MathF.PI / 12) * radius);
            model.Add(white, Vector3.UnitY, On(i, 2.6f - line), On(i + 1, 2.6f - line), On(i + 1, 2.6f + line), On(i, 2.6f + line));
        }
    }

    /// <summary>Grades 1 to 4: a stand on each side, one after the other.</summary>
    static void AddStands(Model model, StadiumSize size, Color power)
    {
        ReadOnlySpan<(float Turn, float Distance, float Half)> places = [(0, 11.6f, size.Grade == 1 ? 6.5f : 12), (180, 11.6f, size.Grade == 2 ? 7 : 12), (90, 17, 7), (270, 17, 7)];
        for (var i = 0; i < size.Stands; i++)
        {
            var (turn, distance, half) = places[i];
            var height = size.Height * (size.Grade == 2 && i == 1 ? 0.5f : 1);
            var rows = size.Grade == 1 ? 4 : 5;
            var depth = height * 0.9f;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            Vector3 At(float along, float out_, float y) => new(along * cos + (distance + out_) * sin, y, (distance + out_) * cos - along * sin);
            var outwards = new Vector3(sin, 0, cos);
            var slope = Vector3.Normalize(new Vector3(-sin * height, depth, -cos * height));
            for (var row = 0; row < rows; row++)
                for (var seat = 0; seat < (int)(half * 1.6f); seat++)
                {
                    var (x0, x1) = (-half + seat * 2 * half / (int)(half * 1.6f), -half + (seat + 1) * 2 * half / (int)(half * 1.6f));
                    var (o0, o1) = (row * depth / rows, (row + 1) * depth / rows);
                    var (y0, y1) = (0.6f + row * (height - 0.6f) / rows, 0.6f + (row + 1) * (height - 0.6f) / rows);
                    model.Add(SeatColor(power, i * 997 + row * 61 + seat), slope, At(x0, o0, y0), At(x1, o0, y0), At(x1, o1, y1), At(x0, o1, y1));
                }
            model.Add(white, outwards, At(-half, depth, 0), At(half, depth, 0), At(half, depth, height), At(-half, depth, height));
            model.Add(power, outwards, At(-half, depth + 0.05f, height * 0.45f), At(half, depth + 0.05f, height * 0.45f), At(half, depth + 0.05f, height * 0.72f), At(-half, depth + 0.05f, height * 0.72f));
            var along = new Vector3(cos, 0, -sin);
            foreach (var end in (ReadOnlySpan<float>)[-1, 1]) model.Add(white, along * end, At(end * half, 0, 0), At(end * half, depth, 0), At(end * half, depth, height), At(end * half, 0, 0.6f));
            if (size.Roof <= 0 || (size.Grade == 2 && i == 1)) continue;
            const int bays = 8;
            for (var bay = 0; bay < bays; bay++)
            {
                var (x0, x1) = (-half + bay * 2 * half / bays, -half + (bay + 1) * 2 * half / bays);
                model.Add(bay % 2 == 0 ? white : grey, Vector3.UnitY, At(x0, 0.6f, height + 2.2f), At(x1, 0.6f, height + 2.2f), At(x1, depth + 0.5f, height + 1.6f), At(x0, depth + 0.5f, height + 1.6f));
            }
            model.Add(white, outwards, At(-half, depth + 0.4f, height), At(half, depth + 0.4f, height), At(half, depth + 0.5f, height + 1.6f), At(-half, depth + 0.5f, height + 1.6f));
        }
    }

    /// <summary>From grade 5: one profile swept all round.</summary>
    static void AddBowl(Model model, StadiumSize size, Color power)
    {
        var top = size.Height;
        const int rows = 9;
        // How far the seats reach in from the wall.
        var deep = size.HalfWidth - 9.4f;
        for (var i = 0; i < StadiumSize.Steps; i++)
        {
            var outwards = Vector3.Normalize(size.At(i, 1, 0) - size.At(i, 0, 0) + size.At(i + 1, 1, 0) - size.At(i + 1, 0, 0));
            void Band(Color color, Vector3 normal, float in0, float y0, float in1, float y1) =>
                model.Add(color, normal, size.At(i, -in0, y0), size.At(i + 1, -in0, y0), size.At(i + 1, -in1, y1), size.At(i, -in1, y1));

            Band(grey, outwards, 0, 0, 0, top * 0.12f);
            Band(i % 2 == 0 ? white : Color.Lerp(white, power, 0.28f), outwards, 0, top * 0.12f, 0, top * 0.44f);
            Band(white, outwards, 0, top * 0.44f, 0, top * 0.56f);
            Band(power, outwards, 0, top * 0.56f, 0, top * 0.76f);
            Band(white, outwards, 0, top * 0.76f, 0, top);

            var inwards = Vector3.Normalize(-outwards * top + Vector3.UnitY * deep);
            for (var row = 0; row < rows; row++)
            {
                var (from, to) = (row / (float)rows, (row + 1) / (float)rows);
                // A white step between two tiers.
                var step = size.Tiers > 1 && row == rows / 2 || size.Tiers > 2 && row == rows - 2;
                for (var seat = 0; seat < 3; seat++)
                {
                    Vector3 At(int which, float share) => Vector3.Lerp(
                        size.At(i, -deep * (1 - share), 0.5f + (top - 0.5f) * share), size.At(i + 1, -deep * (1 - share), 0.5f + (top - 0.5f) * share), which / 3f);
                    model.Add(step ? white : SeatColor(power, (row * 911 + i) * 3 + seat), inwards, At(seat, from), At(seat + 1, from), At(seat + 1, to), At(seat, to));
                }
            }
            if (size.Roof > 0)
            {
                var rib = i % 3 == 0 ? grey : white;
                Band(white, outwards, 0, top, 0, top + 1.5f);
                Band(rib, Vector3.UnitY, 0, top + 1.5f, size.Roof * 0.5f, top + 1.8f);
                Band(rib, Vector3.UnitY, size.Roof * 0.5f, top + 1.8f, size.Roof, top + 1.9f);
            }
            else Band(white, Vector3.UnitY, 0, top, 0.9f, top);
        }
    }

    static void AddMasts(Model model, StadiumSize size)
    {
        if (size.Masts == 0) return;
        ReadOnlySpan<(int X, int Z)> corners = [(1, 1), (-1, 1), (1, -1), (-1, -1)];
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
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(1, 1), (-1, 1), (1, -1), (-1, -1)])
        {
            var foot = new Vector3(x * size.HalfLength * 0.86f, 0, z * size.HalfWidth * 0.86f);
            Cylinder(model, white, foot, 1.9f, size.Height + 3.2f);
            Cone(model, power, foot + Vector3.UnitY * (size.Height + 3.2f), 2.6f, 2.8f);
        }
    }

    static void AddFins(Model model, StadiumSize size)
    {
        for (var i = 0; i < 24; i++)
        {
            var (foot, top) = (size.At(i * 3, 1.5f, 0), size.At(i * 3, 0.6f, size.Height + 1.6f));
            var out_ = Vector3.Normalize(size.At(i * 3, 1, 0) - size.At(i * 3, 0, 0));
            var across = new Vector3(-out_.Z, 0, out_.X) * 0.35f;
            model.Add(white, out_, foot - across, foot + across, top + across, top - across);
        }
    }

    static void AddArches(Model model, StadiumSize size, Color power)
    {
        const int pieces = 36;
        foreach (var z in (ReadOnlySpan<float>)[-0.42f, 0.42f])
        {
            var half = size.HalfLength * MathF.Pow(1 - MathF.Pow(MathF.Abs(z), size.Corner), 1 / size.Corner);
            Vector3 On(int step)
            {
                var (sin, cos) = MathF.SinCos(step * MathF.PI / pieces);
                return new(-cos * half, size.Height + 1 + sin * 11, z * size.HalfWidth);
            }
            for (var i = 0; i < pieces; i++) model.AddPlain(size.Crown ? white : power, On(i), On(i + 1), On(i + 1) + Vector3.UnitY * 0.8f, On(i) + Vector3.UnitY * 0.8f);
        }
    }

    static void AddCrown(Model model, StadiumSize size)
    {
        for (var i = 0; i < 12; i++) Cone(model, gold, size.At(i * 6, -0.8f, size.Height + 1.5f), 1.3f, 5.2f);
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

    static Color SeatColor(Color power, int seat)
    {
        var roll = new Scatter(seat + 1).Next();
        return roll < 0.3f ? Color.Lerp(power, crowd[(int)(roll * 10) % crowd.Length], 0.6f) : power;
    }
}
