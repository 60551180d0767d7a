namespace Pallmere.Engine.Maths;

/// <summary>Smooth hills and dips for everything that should look grown.</summary>
public static class Noise
{
    /// <summary>Perlin noise from 0 to 1; 0.5 at whole coordinates.</summary>
    public static float Perlin(float x, float y)
    {
        var column = (int)MathF.Floor(x);
        var row = (int)MathF.Floor(y);
        var u = x - column;
        var v = y - row;
        var across = Fade(u);
        var up = Fade(v);
        var lower = float.Lerp(Pull(column, row, u, v), Pull(column + 1, row, u - 1, v), across);
        var upper = float.Lerp(Pull(column, row + 1, u, v - 1), Pull(column + 1, row + 1, u - 1, v - 1), across);
        return Math.Clamp(0.5f + float.Lerp(lower, upper, up) / MathF.Sqrt(2), 0, 1);
    }

    /// <summary>Returns a number that is always the same for the same place and looks random among its neighbours.</summary>
    public static uint Hash(int x, int y)
    {
        var hash = (uint)x * 0x9E3779B1 ^ (uint)y * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        hash = (hash ^ hash >> 12) * 0x297A2D39;
        return hash ^ hash >> 15;
    }

    private static float Pull(int column, int row, float x, float y)
    {
        var (sin, cos) = MathF.SinCos(Hash(column, row) * (MathF.Tau / uint.MaxValue));
        return cos * x + sin * y;
    }

    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);
}
