using System.Runtime.InteropServices;

namespace Pallmere.Game.Events;

/// <summary>Computations on maps of numbers. Flat maps are stored row by row; the others are indexed [row, column].</summary>
public static class ProceduralEnvironmentUtils
{
    private const float Diagonal = 1.4142135f;
    private const float GoldenAngle = 137.5f;
    private const int TriesPerPoint = 1000;

    /// <summary>Reads a value between four pixels. Both coordinates are from 0 to 1.</summary>
    public static float SampleMapBilinear(ReadOnlySpan<float> map, float x, float y, int width, int height)
    {
        var across = (width - 1) * x;
        var along = (height - 1) * y;
        var left = (int)across;
        var near = (int)along;
        var right = Math.Min(left + 1, width - 1);
        var far = Math.Min(near + 1, height - 1);
        return float.Lerp(
            float.Lerp(map[left + width * near], map[right + width * near], across - left),
            float.Lerp(map[left + width * far], map[right + width * far], across - left),
            along - near);
    }

    public static float SampleMapBilinear(float[,] map, float x, float y) =>
        SampleMapBilinear(MemoryMarshal.CreateReadOnlySpan(ref map[0, 0], map.Length), x, y, map.GetLength(1), map.GetLength(0));

    public static float[,] ScaleMap(float[,] map, int targetWidth, int targetHeight)
    {
        var scaled = new float[targetHeight, targetWidth];
        for (var i = 0; i < scaled.Length; i++)
        {
            var (row, column) = int.DivRem(i, targetWidth);
            scaled[row, column] = SampleMapBilinear(map, (float)column / targetWidth, (float)row / targetHeight);
        }

        return scaled;
    }

    public static float SmoothStep(float from, float to, float value) => Smoothing.Rise(from, to, value);

    /// <summary>Returns the distance to the nearest edge. It is negative outside the rectangle.</summary>
    public static float PointToEdgeDistance(float x, float y, float width, float height) =>
        Math.Min(Math.Min(x, width - x), Math.Min(y, height - y));

    /// <summary>Returns how many pixels away the play area is in the direction of the camera. The last row and column stay 0.</summary>
    public static float[] CreateDiagonalDistanceMap(float[] signedDistances, int mapSize)
    {
        const int Never = -1;
        var steps = new int[mapSize * mapSize];
        var distances = new float[mapSize * mapSize];
        for (var i = steps.Length - 1; i >= 0; i--)
        {
            var isLast = i % mapSize == mapSize - 1 || i / mapSize == mapSize - 1;
            steps[i] = signedDistances[i] < 0.5f ? 0 : isLast || steps[i + mapSize + 1] == Never ? Never : steps[i + mapSize + 1] + 1;
            distances[i] = isLast ? 0 : (steps[i] == Never ? mapSize : steps[i]) * Diagonal;
        }

        return distances;
    }

    /// <summary>Returns points on a spiral, from its centre outwards. If the radius is too small, there are fewer points.</summary>
    public static List<(int X, int Y)> GeneratePointsOnFibonacciFlower(int count, float radius)
    {
        var points = new List<(int X, int Y)>();
        for (var k = 0; points.Count < count && k < TriesPerPoint * count; k++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(k * GoldenAngle));
            var reach = MathF.Sqrt(k) / MathF.Sqrt(count) * radius;
            var point = ((int)MathF.Floor(reach * cos), (int)MathF.Floor(reach * sin));
            if (point != (0, 0) && point != points.LastOrDefault())
                points.Add(point);
        }

        return points;
    }

    /// <summary>Returns how open each place is: 1 on open ground, and less where the surroundings are higher.</summary>
    public static float[] GenerateAmbientOcclusionMap(float[,] heights, RiftEnvironmentConfig.AmbientOcclusionSettings settings)
    {
        var rows = heights.GetLength(0);
        var columns = heights.GetLength(1);
        var offsets = GeneratePointsOnFibonacciFlower(settings.NumSamples, settings.Radius);
        var light = new float[heights.Length];
        for (var i = 0; i < light.Length; i++)
        {
            var (row, column) = int.DivRem(i, columns);
            var higher = 0f;
            foreach (var (x, y) in offsets)
            {
                if (heights[Math.Clamp(row + y, 0, rows - 1), Math.Clamp(column + x, 0, columns - 1)] - heights[row,
                    column] >= settings.Bias)
                {
                    higher++;
                }
            }

            light[i] = Math.Clamp(0.5f - (MathF.Pow(higher / settings.NumSamples, settings.Magnitude) - 0.5f) * settings.Contrast, 0, 1);
        }

        return light;
    }

    /// <summary>Blurs each layer of [row, column, layer] separately. The outermost values don't change.</summary>
    public static void BlurAlphaMapLayers(float[,,] alphaMaps, int count)
    {
        var rows = alphaMaps.GetLength(0);
        var columns = alphaMaps.GetLength(1);
        var layers = alphaMaps.GetLength(2);
        var upright = new float[rows, columns];
        for (var pass = 0; pass < count * layers; pass++)
        {
            var layer = pass % layers;
            for (var row = 1; row < rows - 1; row++)
            {
                for (var column = 0; column < columns; column++)
                {
                    upright[row, column] =
                        (alphaMaps[row - 1, column, layer] + alphaMaps[row, column, layer] + alphaMaps[row + 1, column, layer]) / 3;
                }
            }

            for (var row = 1; row < rows - 1; row++)
            {
                for (var column = 1; column < columns - 1; column++)
                    alphaMaps[row, column, layer] = (upright[row, column - 1] + upright[row, column] + upright[row, column + 1]) / 3;
            }
        }
    }
}
