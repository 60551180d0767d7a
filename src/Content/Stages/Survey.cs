using Pallmere.Design;

namespace Pallmere.Content.Stages;

/// <summary>Measures the distances on a stage's map. The land around it depends on how far it is from the paths and the water.</summary>
public sealed class Survey
{
    /// <summary>The number of cells that are measured outside each edge of the map.</summary>
    private const int Margin = 160;

    private static readonly Vector2 Look = HomeLand.ToWorld(Vector2.UnitY) - HomeLand.Middle;

    private readonly float[,] _fromWay;
    private readonly float[,] _shore;

    public Survey(WildMap map, int shoreRounding)
    {
        Middle = new Vector2(map.Width, map.Height) * Cell.WorldSize / 2;
        _fromWay = Measure(map, map.IsWay);
        _shore = Blend(Measure(map, IsWater), Measure(map, (x, y) => !IsWater(x, y)), shoreRounding);

        // Without this, a stream would continue outside the map as straight as a canal.
        bool IsWater(int x, int y)
        {
            var beyondX = x - Math.Clamp(x, 0, map.Width - 1);
            var beyondY = y - Math.Clamp(y, 0, map.Height - 1);
            return map.IsWater(x + Meander(beyondY), y + Meander(beyondX));
        }

        static int Meander(int beyond) => (int)(7 * (1 - MathF.Cos(beyond * 0.09f)));
    }

    /// <summary>The middle of the map, whose corner is at the origin of the world.</summary>
    public Vector2 Middle { get; }

    public Spot At(Vector2 place)
    {
        var cell = place / Cell.WorldSize;
        var view = HomeLand.ToSpot(place - Middle + HomeLand.Middle);
        return new Spot(cell, view, Read(_fromWay, cell), Read(_shore, cell));
    }

    public Vector2 PlaceOf(Vector2 view) => HomeLand.ToWorld(view) - HomeLand.Middle + Middle;

    /// <summary>Returns the greatest height that something can have without hiding a path from the camera.</summary>
    public float HeadroomAt(Vector2 place)
    {
        for (var ahead = 0f; ahead < 22; ahead += 0.5f)
        {
            if (Read(_fromWay, (place + Look * ahead) / Cell.WorldSize) < 0.6f)
                return 0.8f + 0.33f * ahead;
        }

        return float.PositiveInfinity;
    }

    /// <summary>Calculates the distances in two passes. In each pass, a cell uses the results of the neighbours before it.</summary>
    private static float[,] Measure(WildMap map, Func<int, int, bool> isTarget)
    {
        var width = map.Width + 2 * Margin;
        var height = map.Height + 2 * Margin;
        var field = new float[width, height];
        for (var i = 0; i < field.Length; i++)
            field[i % width, i / width] = isTarget(i % width - Margin, i / width - Margin) ? 0 : Margin;
        foreach (var step in (int[])[1, -1])
        {
            for (var y = step > 0 ? 1 : height - 2; y > 0 && y < height - 1; y += step)
            {
                for (var x = step > 0 ? 1 : width - 2; x > 0 && x < width - 1; x += step)
                {
                    var straight = Math.Min(field[x - step, y], field[x, y - step]) + 1;
                    var slanted = Math.Min(field[x - 1, y - step], field[x + 1, y - step]) + 1.41f;
                    field[x, y] = Math.Min(field[x, y], Math.Min(straight, slanted));
                }
            }
        }

        return field;
    }

    /// <summary>Returns the difference between the two distances, averaged over the neighbours of each cell.</summary>
    private static float[,] Blend(float[,] fromWater, float[,] fromLand, int reach)
    {
        var width = fromWater.GetLength(0);
        var height = fromWater.GetLength(1);
        var side = 2 * reach + 1;
        var blend = new float[width, height];
        for (var x = reach; x < width - reach; x++)
        {
            for (var y = reach; y < height - reach; y++)
            {
                for (var i = 0; i < side * side; i++)
                {
                    var atX = x + i % side - reach;
                    var atY = y + i / side - reach;
                    blend[x, y] += (fromWater[atX, atY] - fromLand[atX, atY]) / (side * side);
                }
            }
        }

        return blend;
    }

    private static float Read(float[,] field, Vector2 cell)
    {
        var at = Vector2.Clamp(cell + new Vector2(Margin - 0.5f), Vector2.One, new Vector2(field.GetLength(0) - 3, field.GetLength(1) - 3));
        var x = (int)at.X;
        var y = (int)at.Y;
        var near = float.Lerp(field[x, y], field[x + 1, y], at.X - x);
        var far = float.Lerp(field[x, y + 1], field[x + 1, y + 1], at.X - x);
        return float.Lerp(near, far, at.Y - y) * Cell.WorldSize;
    }
}
