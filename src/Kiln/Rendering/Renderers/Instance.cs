using System.Numerics;
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>One of many copies that look the same: its transform, and four numbers of its own.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly record struct Instance(Vector4 Row0, Vector4 Row1, Vector4 Row2, Vector4 Value)
{
    public static readonly Instance AtOrigin = Of(Matrix4x4.Identity, Color.White);

    public static Instance Of(in Matrix4x4 m, Vector4 value) =>
        new(new(m.M11, m.M21, m.M31, m.M41), new(m.M12, m.M22, m.M32, m.M42), new(m.M13, m.M23, m.M33, m.M43), value);
}
