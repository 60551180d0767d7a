namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Computes exact Euclidean distances on grids.</summary>
public static class DistanceField
{
    /// <summary>
    /// Computes the squared distance of each element to the nearest one below the edge or, if inverted, to the nearest one at or above it.
    /// If there is no such element, every distance is width * height.
    /// </summary>
    public static float[] GenerateSqrDistanceMap(float[] pixels, float edge, int width, int height, bool invert)
    {
        var result = new float[pixels.Length];
        for (var i = 0; i < result.Length; i++)
            result[i] = pixels[i] < edge != invert ? 0f : width * height;

        TransformLines(result, lineCount: width, lineStep: 1, length: height, elementStep: width);
        TransformLines(result, lineCount: height, lineStep: width, length: width, elementStep: 1);
        return result;
    }

    /// <summary>
    /// Computes the distance of each element to the region below the edge. Inside that region, it is the negative distance to its border.
    /// </summary>
    public static float[] GenerateSignedDistanceMap(float[] pixels, float edge, int width, int height)
    {
        var result = GenerateSqrDistanceMap(pixels, edge, width, height, invert: false);
        var outward = GenerateSqrDistanceMap(pixels, edge, width, height, invert: true);

        for (var i = 0; i < result.Length; i++)
            result[i] = outward[i] > 0f ? -MathF.Sqrt(outward[i]) : MathF.Sqrt(result[i]);

        return result;
    }

    public static void DistanceTransformNonAlloc(float[] dataInput, int n, int[] v, float[] z, float[] dataOutput)
    {
        Array.Clear(v, 0, n);
        DistanceTransform(dataInput, n, v, z, dataOutput);
    }

    /// <summary>
    /// Computes the distances in one line from the lower envelope of a parabola over each element. v and z are buffers: v contains the
    /// parabolas of the envelope, and z, which is one element longer than the line, the places where each begins.
    /// </summary>
    public static void DistanceTransform(float[] dataInput, int n, int[] v, float[] z, float[] dataOutput)
    {
        var k = 0;
        z[0] = float.NegativeInfinity;
        z[1] = float.PositiveInfinity;

        for (var q = 1; q < n; q++)
        {
            var start = Intersection(dataInput, q, v[k]);
            while (start <= z[k])
                start = Intersection(dataInput, q, v[--k]);

            v[++k] = q;
            z[k] = start;
            z[k + 1] = float.PositiveInfinity;
        }

        k = 0;
        for (var q = 0; q < n; q++)
        {
            while (z[k + 1] < q)
                k++;

            dataOutput[q] = dataInput[v[k]] + (q - v[k]) * (q - v[k]);
        }
    }

    private static float Intersection(float[] data, int q, int p) =>
        (data[q] + q * q - (data[p] + p * p)) / (q * 2f - p * 2f);

    private static void TransformLines(float[] grid, int lineCount, int lineStep, int length, int elementStep)
    {
        var line = new float[length];
        var result = new float[length];
        var v = new int[length];
        var z = new float[length + 1];

        for (var start = 0; start < lineCount * lineStep; start += lineStep)
        {
            for (var i = 0; i < length; i++)
                line[i] = grid[start + i * elementStep];

            DistanceTransformNonAlloc(line, length, v, z, result);

            for (var i = 0; i < length; i++)
                grid[start + i * elementStep] = result[i];
        }
    }
}
