namespace Pallmere.Shared.Utils;

/// <summary>Converts colours to a single number, with red in the highest byte and alpha in the lowest.</summary>
public static class Color32Extension
{
    public static int ToInt(this (byte R, byte G, byte B, byte A) color) => color.R << 24 | color.G << 16 | color.B << 8 | color.A;

    public static (byte R, byte G, byte B, byte A) ToColor32(this int packed) =>
        ((byte)(packed >> 24), (byte)(packed >> 16), (byte)(packed >> 8), (byte)packed);
}
