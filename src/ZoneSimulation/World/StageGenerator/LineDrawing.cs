/*
 * Rasterises lines, quadratic curves and discs into flat arrays that hold a grid row by row, with
 * cell (x, y) at index x + textureWidth * y. Two private generators feed the line methods:
 * ThickLinePoints takes diagonal steps and has its points widened by Brush, while
 * ConnectedLinePoints moves along one axis at a time and serves the callback methods and the
 * obstacle walk. Curves are sampled, and connected lines join the samples. Cells outside the grid
 * are dropped before an array is accessed, so an array needs at least textureWidth * textureHeight
 * elements.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Draws lines, curves and discs on grids. Everything outside a grid is left out.</summary>
public static class LineDrawing
{
    public static void Line<T>(int x, int y, int x2, int y2, int lineWidth, T color, T[] pixels, int textureWidth, int textureHeight)
    {
        foreach (var (pointX, pointY) in ThickLinePoints(x, y, x2, y2))
        {
            foreach (var pixel in Brush(pointX, pointY, lineWidth, textureWidth, textureHeight))
                pixels[pixel] = color;
        }
    }

    /// <summary>Draws a line whose width changes at random. The smaller width is used twice as often.</summary>
    public static void LineRandomWidth<T>(
        int x, int y, int x2, int y2, int minWidth, int maxWidth, T color,
        T[] pixels, int textureWidth, int textureHeight, ProceduralStageRandom random)
    {
        foreach (var (pointX, pointY) in ThickLinePoints(x, y, x2, y2))
        {
            // Of the results 0, 1 and 2, the first two choose minWidth. One number is drawn for
            // each point, even one outside the grid, so the length of the line alone decides how
            // far the generator advances.
            var width = random.Range(0, 3) < 2 ? minWidth : maxWidth;
            foreach (var pixel in Brush(pointX, pointY, width, textureWidth, textureHeight))
                pixels[pixel] = color;
        }
    }

    /// <summary>Draws a line that doesn't extend beyond its ends, however wide it is.</summary>
    public static void LineRandomWidthClamped<T>(
        int x, int y, int x2, int y2, int minWidth, int maxWidth, T color,
        T[] pixels, int textureWidth, int textureHeight, ProceduralStageRandom random)
    {
        VectorMath.Direction(x, y, x2, y2, out var dirX, out var dirY);

        foreach (var (pointX, pointY) in ThickLinePoints(x, y, x2, y2))
        {
            // The upper limit of Range is exclusive, so 1 is added to let maxWidth itself occur.
            var width = random.Range(minWidth, maxWidth + 1);
            foreach (var pixel in Brush(pointX, pointY, width, textureWidth, textureHeight))
            {
                var pixelX = pixel % textureWidth;
                var pixelY = pixel / textureWidth;
                // A brush of one cell covers only points of the line, so it needs no check. A
                // wider one sticks out at the ends: on a line from (2, 5) to (8, 5), width 3
                // covers columns 1 to 3 at the start, and column 1 is left out because it lies
                // behind the start.
                if (width < 2 || (!LiesBehind(x, y, dirX, dirY, pixelX, pixelY) && !LiesBehind(x2, y2, -dirX, -dirY, pixelX, pixelY)))
                    pixels[pixel] = color;
            }
        }
    }

    /// <summary>Draws a line that only overwrites cells with the value of the mask.</summary>
    public static void MaskedLine(
        int x, int y, int x2, int y2, int lineWidth, int color, int mask,
        int[] pixels, int textureWidth, int textureHeight, HashSet<int>? resultPixels)
    {
        foreach (var (pointX, pointY) in ThickLinePoints(x, y, x2, y2))
        {
            foreach (var pixel in Brush(pointX, pointY, lineWidth, textureWidth, textureHeight))
            {
                // Brushes of neighbouring points overlap. Once a cell has a color other than the
                // mask, later brushes skip it here.
                if (pixels[pixel] != mask)
                    continue;

                pixels[pixel] = color;
                resultPixels?.Add(pixel);
            }
        }
    }

    /// <summary>Draws a thin line without diagonal steps, so that it has no gaps.</summary>
    public static void DrawConnectedLine<T>(
        int startX, int startY, int endX, int endY, T color, T[] pixels, int textureWidth, int textureHeight) =>
        DrawConnectedLine(
            startX, startY, endX, endY, textureWidth, textureHeight, (x, y) => { pixels[x + textureWidth * y] = color; });

    /// <summary>
    /// Points outside the grid are skipped but don't end the line, so it can leave the grid and
    /// come back in. The callback gets the remaining points in order from start to end.
    /// </summary>
    public static void DrawConnectedLine(
        int startX, int startY, int endX, int endY, int textureWidth, int textureHeight, Action<int, int> drawPixel)
    {
        foreach (var (x, y) in ConnectedLinePoints(startX, startY, endX, endY))
        {
            if (IsInside(x, y, textureWidth, textureHeight))
                drawPixel(x, y);
        }
    }

    /// <summary>
    /// Calls back for each point of the line. If the callback refuses a point before the last one, this stops and returns false.
    /// </summary>
    public static bool DrawConnectedLine(
        int startX, int startY, int endX, int endY, int textureWidth, int textureHeight, Func<int, int, bool> drawPixel)
    {
        foreach (var (x, y) in ConnectedLinePoints(startX, startY, endX, endY))
        {
            // The order of the conditions matters: the callback also runs for the end point, and
            // only its refusal there is ignored. Points outside the grid are passed over without
            // asking it.
            if (IsInside(x, y, textureWidth, textureHeight) && !drawPixel(x, y) && (x, y) != (endX, endY))
                return false;
        }

        return true;
    }

    /// <summary>Calls back for each point of a quadratic curve without diagonal steps. No point comes twice in a row.</summary>
    public static void DrawConnectedCurve(
        int startX, int startY, int endX, int endY, int controlX, int controlY,
        int textureWidth, int textureHeight, Action<int, int> drawPixel)
    {
        // No cell inside the grid has these coordinates, so the first point is always drawn.
        var last = (-1, -1);
        var pointX = startX;
        var pointY = startY;

        foreach (var t in Line(startX, startY, endX, endY, 1f))
        {
            // For such a control point the curve is a straight segment anyway. Moving the control
            // to the start keeps the same segment, and the check is false or changes nothing in
            // the next rounds.
            if (IsStraight(startX, startY, endX, endY, controlX, controlY))
            {
                controlX = startX;
                controlY = startY;
            }

            var (curveX, curveY) = EvaluateQuadraticCurve(startX, startY, controlX, controlY, endX, endY, t);
            var nextX = VectorMath.RoundToInt(curveX);
            var nextY = VectorMath.RoundToInt(curveY);
            // Line repeats some values, and close samples can round to the same cell. If start and
            // end are the same cell, every sample is skipped and nothing is drawn.
            if ((nextX, nextY) == (pointX, pointY))
                continue;

            DrawConnectedLine(pointX, pointY, nextX, nextY, textureWidth, textureHeight, DrawOnce);
            pointX = nextX;
            pointY = nextY;
        }

        // Each piece starts on the cell where the previous one ended. Without this check, the
        // callback would get that cell twice.
        void DrawOnce(int x, int y)
        {
            if ((x, y) == last)
                return;

            drawPixel(x, y);
            last = (x, y);
        }
    }

    /// <summary>Returns numbers from 0 to 1 that lead along the line in steps of about the given length.</summary>
    public static IEnumerable<float> Line(int startX, int startY, int endX, int endY, float stepLength)
    {
        // A length of 2.5 with steps of 1 gives 0, 0, 0.4, 0.8 and 1. The 0 comes twice, and so
        // does the 1 if the length is a multiple of the step, so callers have to cope with
        // repeated values.
        var steps = VectorMath.Distance(startX, startY, endX, endY) / stepLength;
        yield return 0f;
        for (var i = 0; i <= VectorMath.FloorToInt(steps); i++)
            yield return steps > 0f ? i / steps : 0f;

        yield return 1f;
    }

    /// <summary>
    /// Weights start, control and end by (1 - t)², 2t(1 - t) and t². For t = 0.5 these are 0.25,
    /// 0.5 and 0.25, so 0, 4 and 8 give 4. The curve is pulled towards the control point but
    /// generally doesn't pass through it.
    /// </summary>
    public static (float X, float Y) EvaluateQuadraticCurve(
        int startX, int startY, int controlX, int controlY, int endX, int endY, float t)
    {
        var a = 1f - t;
        var b = (t + t) * a;
        return (t * t * endX + (a * a * startX + b * controlX), t * t * endY + (a * a * startY + b * controlY));
    }

    /// <summary>
    /// Compares squared distances, and cells exactly on the radius count. Radius 2 fills 13 cells:
    /// (2, 0) from the centre is drawn, but (2, 1) isn't, since 5 is more than 4. Radius 0 fills
    /// the centre only.
    /// </summary>
    public static void DrawFilledCircle<T>(
        int centerX, int centerY, int radius, T color, T[] pixels, int textureWidth, int textureHeight)
    {
        for (var y = Math.Max(0, centerY - radius); y <= Math.Min(centerY + radius, textureHeight - 1); y++)
        {
            for (var x = Math.Max(0, centerX - radius); x <= Math.Min(centerX + radius, textureWidth - 1); x++)
            {
                if (radius * radius >= VectorMath.DistanceSquared(centerX, centerY, x, y))
                    pixels[x + textureWidth * y] = color;
            }
        }
    }

    /// <summary>Returns true if a cell on the line has another value than the valid one. hit is then the last point before it.</summary>
    public static bool WalkLineUntilObstacle<T>(
        int startX, int startY, int endX, int endY, T valid, T[] pixels, int textureWidth, int textureHeight,
        out (int X, int Y) hit, out (int X, int Y) obstacle)
    {
        // Stays at the start if the very first cell is already an obstacle; hit and obstacle are
        // then equal.
        hit = (startX, startY);
        foreach (var (x, y) in ConnectedLinePoints(startX, startY, endX, endY))
        {
            var isInside = IsInside(x, y, textureWidth, textureHeight);
            // Points outside the grid are passed over, except for the end point, which counts as
            // an obstacle there.
            if (!isInside && (x, y) != (endX, endY))
                continue;

            if (!isInside || !EqualityComparer<T>.Default.Equals(pixels[x + textureWidth * y], valid))
            {
                obstacle = (x, y);
                return true;
            }

            hit = (x, y);
        }

        // The walk only gets here if the end point is inside and valid, so hit is the end and (0,
        // 0) is just a filler.
        obstacle = (0, 0);
        return false;
    }

    /// <summary>
    /// Checking the index alone wouldn't do: in a grid of width 10, the point (-1, 2) has index 19,
    /// which is the last cell of row 1.
    /// </summary>
    private static bool IsInside(int x, int y, int textureWidth, int textureHeight) =>
        x >= 0 && x < textureWidth && y >= 0 && y < textureHeight;

    /// <summary>
    /// A negative dot product means that the cell is more than 90 degrees off the direction of the
    /// line. Cells exactly beside the end point give 0 and don't count as behind.
    /// </summary>
    private static bool LiesBehind(int x, int y, float dirX, float dirY, int pixelX, int pixelY)
    {
        VectorMath.Direction(x, y, pixelX, pixelY, out var offsetX, out var offsetY);
        return VectorMath.Dot(offsetX, offsetY, dirX, dirY) < 0f;
    }

    /// <summary>
    /// True if the control point lies a quarter or three quarters of the way from start to end.
    /// From (0, 0) to (4, 0), the control (1, 0) gives 2 - 0 - 2 = 0, which is the start, and (3,
    /// 0) gives 4, which is the end.
    /// </summary>
    private static bool IsStraight(int startX, int startY, int endX, int endY, int controlX, int controlY)
    {
        var x = controlX + controlX - startX * 0.5f - endX * 0.5f;
        var y = controlY + controlY - startY * 0.5f - endY * 0.5f;
        return IsAt(startX, startY) || IsAt(endX, endY);

        bool IsAt(int pointX, int pointY) => MathF.Abs(x - pointX) < 0.0001f && MathF.Abs(y - pointY) < 0.0001f;
    }

    /// <summary>Returns the cells under a square brush, row by row.</summary>
    private static IEnumerable<int> Brush(int x, int y, int width, int textureWidth, int textureHeight)
    {
        // Widths below 1 count as 1. Even widths reach one cell further to the left and top: at x
        // = 5, width 2 covers columns 4 and 5, and width 3 covers 4 to 6.
        width = Math.Max(1, width);
        var left = x - width / 2;
        var top = y - width / 2;

        for (var row = Math.Max(0, top); row < Math.Min(top + width, textureHeight); row++)
        {
            for (var column = Math.Max(0, left); column < Math.Min(left + width, textureWidth); column++)
                yield return column + textureWidth * row;
        }
    }

    /// <summary>
    /// Advances along the longer axis in each step and along the shorter one whenever the numerator
    /// reaches the longer length. From (0, 0) to (4, 2) it returns (0, 0), (1, 1), (2, 1), (3, 2)
    /// and (4, 2). If both ends are equal, it returns that point once.
    /// </summary>
    private static IEnumerable<(int X, int Y)> ThickLinePoints(int x, int y, int x2, int y2)
    {
        var lengthX = Math.Abs(x2 - x);
        var lengthY = Math.Abs(y2 - y);
        var signX = Math.Sign(x2 - x);
        var signY = Math.Sign(y2 - y);
        var isFlat = lengthY < lengthX;
        var (longest, shortest) = isFlat ? (lengthX, lengthY) : (lengthY, lengthX);
        var numerator = longest / 2;

        for (var i = 0; i <= longest; i++)
        {
            yield return (x, y);

            numerator += shortest;
            var isDiagonal = numerator >= longest;
            if (isDiagonal)
                numerator -= longest;

            if (isFlat || isDiagonal)
                x += signX;

            if (!isFlat || isDiagonal)
                y += signY;
        }
    }

    /// <summary>
    /// Returns lengthX + lengthY + 1 points, both ends included. From (0, 0) to (2, 1) these are
    /// (0, 0), (1, 0), (1, 1) and (2, 1).
    /// </summary>
    private static IEnumerable<(int X, int Y)> ConnectedLinePoints(int startX, int startY, int endX, int endY)
    {
        var lengthX = Math.Abs(startX - endX);
        var lengthY = Math.Abs(startY - endY);
        var stepX = startX < endX ? 1 : -1;
        var stepY = startY < endY ? 1 : -1;
        var x = startX;
        var y = startY;
        var error = 0;

        for (var i = 0; i < lengthX + lengthY; i++)
        {
            yield return (x, y);

            var errorX = error + lengthY;
            var errorY = error - lengthX;
            // The error tells how far the path has strayed from the ideal line, and the step that
            // leaves the smaller error wins. A tie moves along y.
            if (Math.Abs(errorX) < Math.Abs(errorY))
            {
                x += stepX;
                error = errorX;
            }
            else
            {
                y += stepY;
                error = errorY;
            }
        }

        yield return (x, y);
    }
}
