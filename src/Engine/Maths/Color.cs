/*
 * Holds a colour as four floats that may leave the range from 0 to 1, since neither the
 * constructor nor the operators limit them. Mixing, multiplying and comparing go through the
 * implicit conversions to and from Vector4, so they treat opacity like the other channels. Only
 * the packing into bytes clamps the values.
 */
namespace Pallmere.Engine.Maths;

/// <summary>Red, green, blue and opacity from 0 to 1, as seen on the screen (sRGB).</summary>
public struct Color(float r, float g, float b, float a = 1) : IEquatable<Color>
{
    public float R = r;
    public float G = g;
    public float B = b;
    public float A = a;

    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads a colour from 0xRRGGBB.</summary>
    public static Color FromRgb(uint rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>
    /// The amount is clamped, so the result stays between the two colours.
    /// </summary>
    public static Color Lerp(Color from, Color to, float amount) => Vector4.Lerp(from, to, Math.Clamp(amount, 0, 1));

    public readonly Color WithAlpha(float alpha) => new(R, G, B, alpha);

    /// <summary>The colour as four bytes with red first in memory, as the graphics card reads them.</summary>
    public readonly uint ToBytes() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    public static implicit operator Vector4(Color color) => new(color.R, color.G, color.B, color.A);

    public static implicit operator Color(Vector4 vector) => new(vector.X, vector.Y, vector.Z, vector.W);

    public static Color operator *(Color color, Color other) => (Vector4)color * (Vector4)other;

    public static bool operator ==(Color left, Color right) => left.Equals(right);

    public static bool operator !=(Color left, Color right) => !left.Equals(right);

    /// <summary>
    /// Compares exact floats, so two colours that pack into the same bytes can still differ.
    /// </summary>
    public readonly bool Equals(Color other) => (Vector4)this == (Vector4)other;

    public override readonly bool Equals(object? other) => other is Color color && Equals(color);

    public override readonly int GetHashCode() => HashCode.Combine(R, G, B, A);

    public override readonly string ToString() => $"({R:0.###}, {G:0.###}, {B:0.###}, {A:0.###})";

    /// <summary>
    /// Adding 0.5 before the cast cuts off the fraction rounds to the nearest step: 0.5 becomes
    /// 127.5 + 0.5 = 128.
    /// </summary>
    private static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
