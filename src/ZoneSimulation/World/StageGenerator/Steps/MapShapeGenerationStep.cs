/*
 * Builds the walkable grid of a stage in one run of GenerateMapShape, which needs a balancing step
 * that has already run and takes StartPoint as it stands. Circles are dropped at random, pushed
 * apart and resized, then linked by edges from which the path is chosen. CreateCellGrid turns
 * circles and path into cell values, after which CellularAutomata roughens the free cells and
 * drops what the start can't reach. The results stay in the public fields, so each run overwrites
 * the last.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Creates the shape of a stage from overlapping circles that a path connects.</summary>
public class MapShapeGenerationStep
{
    /// <summary>
    /// CreateCellGrid is static, so it borrows its scratch list here. One list serves a whole grid
    /// because FindCellValue clears it for each cell.
    /// </summary>
    private static readonly ObjectPool<List<int>> AffectedBallsListPool = new(() => new List<int>(10));

    /// <summary>
    /// Each run empties and refills this list. Connections refer to circles by their index in it,
    /// so reordering it would break Edges and PathEdges.
    /// </summary>
    public List<Ball> Balls = [];

    /// <summary>The connections between all neighbouring circles.</summary>
    public List<BallConnection> Edges = [];

    /// <summary>The connections along the path. The first one is from the start circle to itself.</summary>
    public List<BallConnection> PathEdges = [];

    /// <summary>The circle in which the player starts.</summary>
    public int StartPoint;

    /// <summary>The cells, with the values of <see cref="CellularAutomata"/>.</summary>
    public byte[] ResultCellGrid = [];

    public void GenerateMapShape(
        ZoneRiftBaseShapeGenerationConfig baseShapeConfig, int mapWidth, int mapHeight,
        RiftBalancingGenerationStep balancingGenerationStep, ProceduralStageRandom random)
    {
        var ballCount = balancingGenerationStep.ResultBallCount;
        PlaceBalls(baseShapeConfig, mapWidth, mapHeight, ballCount, random);
        SpreadBalls(baseShapeConfig, mapWidth, mapHeight, balancingGenerationStep.ResultFillPercentage);

        Edges = BallSimulation.CalculateEdges(Balls, mapWidth, mapHeight);
        // The incoming value may exceed the number of circles and is wrapped: 7 with 5 circles
        // becomes 2. The path search below starts from the wrapped value.
        StartPoint %= Balls.Count;
        PathEdges = FloodFill.EvaluateMovementOptions(StartPoint, Edges, ballCount, baseShapeConfig.PathfindingDistanceScale);

        ResultCellGrid = CreateCellGrid(
            Balls, PathEdges, mapWidth, mapHeight,
            baseShapeConfig.AliveWidth, baseShapeConfig.FixedAliveLineWidth, baseShapeConfig.InnerAliveCircle);

        // Zero steps still replaces the free cells with random ones, because Simulate does that
        // before its loop. Only a negative number keeps the shape as drawn.
        if (baseShapeConfig.CellularSteps >= 0)
        {
            ResultCellGrid = CellularAutomata.Simulate(
                baseShapeConfig.CellularSteps, baseShapeConfig.DeathLimit, baseShapeConfig.BirthLimit,
                ResultCellGrid, mapWidth, mapHeight, random);
        }

        var start = Balls[StartPoint];
        // Alive cells that the flood from the start doesn't reach become Dead. This has to precede
        // the hole filling, which floods from the map corner through Dead and FixedDead cells and
        // makes everything else walkable.
        CellularAutomata.RemoveUnAccessibleIslands(
            ResultCellGrid, (int)start.PositionX, (int)start.PositionY, mapWidth, mapHeight);

        // After this the grid holds only FixedDead and FinalAlive. Without it, Dead cells can
        // remain as well.
        if (baseShapeConfig.RemoveNonWalkableIslands)
            CellularAutomata.RemoveNonWalkableIslands(ResultCellGrid, mapWidth, mapHeight);
    }

    /// <summary>
    /// Draws in layers, later ones over earlier ones: the wide path, the values from the circles,
    /// then the narrow path. A new array is filled with FixedDead, so a cell that no layer touches
    /// is blocked.
    /// </summary>
    public static byte[] CreateCellGrid(
        List<Ball> balls, List<BallConnection> pathEdges, int textureWidth, int textureHeight,
        int aliveWidth, int fixedAliveLineWidth, float innerAliveCircle)
    {
        var grid = new byte[textureWidth * textureHeight];
        DrawPath(aliveWidth, CellularAutomata.Alive);

        using (AffectedBallsListPool.Use(out var affectedBalls))
        {
            for (var y = 0; y < textureHeight; y++)
            {
                for (var x = 0; x < textureWidth; x++)
                {
                    if (FindCellValue(x, y, balls, pathEdges, innerAliveCircle, affectedBalls) is { } value)
                        grid[x + y * textureWidth] = value;
                }
            }
        }

        // Drawn last because overlapping circles can have put FixedDead across the path. Simulate
        // doesn't change FixedAlive cells, so smoothing can't close this line again.
        DrawPath(fixedAliveLineWidth, CellularAutomata.FixedAlive);
        return grid;

        void DrawPath(int width, byte value)
        {
            foreach (var edge in pathEdges)
            {
                var ball1 = balls[edge.Ball1];
                var ball2 = balls[edge.Ball2];
                LineDrawing.Line(
                    VectorMath.CeilToInt(ball1.PositionX), VectorMath.CeilToInt(ball1.PositionY),
                    VectorMath.CeilToInt(ball2.PositionX), VectorMath.CeilToInt(ball2.PositionY),
                    width, value, grid, textureWidth, textureHeight);
            }
        }
    }

    public static bool CheckBallConnection(int ball1, int ball2, List<BallConnection> connections)
    {
        foreach (var connection in connections)
        {
            if (connection.Joins(ball1, ball2))
                return true;
        }

        return false;
    }

    private void PlaceBalls(
        ZoneRiftBaseShapeGenerationConfig baseShapeConfig, int mapWidth, int mapHeight, int ballCount, ProceduralStageRandom random)
    {
        Balls.Clear();
        for (var i = 0; i < ballCount; i++)
        {
            // These draws come from the same random source as the later cell noise, so adding or
            // swapping one changes the rest of the shape too.
            var radius = random.Range(baseShapeConfig.MinSize, baseShapeConfig.MaxSize);
            var x = random.Range(0, mapWidth);
            var y = random.Range(0, mapHeight);
            Balls.Add(new Ball(x, y, radius));
        }
    }

    private void SpreadBalls(ZoneRiftBaseShapeGenerationConfig baseShapeConfig, int mapWidth, int mapHeight, int fillPercentage)
    {
        // The division by 100f keeps the fraction, which whole numbers would lose: 40 percent of a
        // 100 by 80 map gives 3200 cells.
        var fillArea = fillPercentage / 100f * (mapWidth * mapHeight);
        var edgeX = baseShapeConfig.EdgeDistanceX;
        var edgeY = baseShapeConfig.EdgeDistanceY;

        for (var i = 0; i < baseShapeConfig.SimulationSteps; i++)
        {
            // The area returned here feeds the radius adjustment of the same round. Clamping comes
            // last, so it acts on the circles as they were moved and resized. With zero rounds the
            // circles stay as placed.
            var totalArea = BallSimulation.SolveCollisions(Balls, fixedBalls: 0, smooth: 0.75f);
            BallSimulation.ApplyMaxDistance(Balls, baseShapeConfig.MaxDistance);
            BallSimulation.AdjustRadiusToMatchFillPercentage(Balls, fillArea, totalArea);
            BallSimulation.ClampToBoundaries(Balls, edgeX, edgeY, mapWidth - edgeX, mapHeight - edgeY);
        }
    }

    /// <summary>Returns the value that the circles give a cell, or null to keep what the path has drawn.</summary>
    private static byte? FindCellValue(
        int x, int y, List<Ball> balls, List<BallConnection> pathEdges, float innerAliveCircle, List<int> affectedBalls)
    {
        var isInside = false;
        var isInCore = false;
        affectedBalls.Clear();

        for (var i = 0; i < balls.Count; i++)
        {
            var ball = balls[i];
            var distance = VectorMath.Distance(ball.PositionX, ball.PositionY, x, y);
            // The rim is two cells wide. With a radius of 10, a distance of 11 or more is ignored,
            // 9 up to 11 only marks the circle as affecting the cell, and less than 9 is inside.
            // If innerAliveCircle is 0.5, less than 5 is the core.
            if (distance - ball.Radius >= 1f)
                continue;

            affectedBalls.Add(i);
            if (distance - ball.Radius < -1f)
            {
                isInside = true;
                isInCore |= distance < ball.Radius * innerAliveCircle;
            }
        }

        // Tested before the separation below, so the core of a circle stays walkable even where an
        // unconnected circle covers it.
        if (isInCore)
            return CellularAutomata.FixedAlive;

        // Circles that overlap without being connected by the path are separated by blocked ground.
        if (!AreAllConnected(affectedBalls, pathEdges))
            return CellularAutomata.FixedDead;

        return isInside ? CellularAutomata.Alive : null;
    }

    /// <summary>
    /// Each pair needs a connection of its own, and a detour doesn't count: with connections 0-1
    /// and 1-2, a cell touched by circles 0, 1 and 2 fails on the pair 0-2. An empty list or a
    /// single circle has no pairs and passes.
    /// </summary>
    private static bool AreAllConnected(List<int> balls, List<BallConnection> pathEdges)
    {
        for (var i = 0; i < balls.Count; i++)
        {
            for (var j = i + 1; j < balls.Count; j++)
            {
                if (!CheckBallConnection(balls[i], balls[j], pathEdges))
                    return false;
            }
        }

        return true;
    }
}
