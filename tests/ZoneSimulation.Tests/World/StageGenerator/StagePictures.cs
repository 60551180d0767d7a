/*
 * Renders generated stages to PNG files for review by eye and asserts nothing. The seeds are cut
 * into sheets, each sheet is a grid of stages on one surface, and each stage is painted in layers:
 * ground, objects, path, start. Later layers cover earlier ones, so the order of the loops in
 * DrawStage matters.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;
using SkiaSharp;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

/// <summary>
/// Draws ten stages on each sheet, so that a person can judge them. Each unveil group has a colour, objects are dark, the path is white,
/// and the start has a ring.
/// </summary>
public class StagePictures
{
    private const int CellSize = 3;
    private const int Columns = 5;
    private const int Rows = 2;

    /// <summary>
    /// An explicit test is left out of normal runs and has to be asked for.
    /// </summary>
    [Fact(Explicit = true)]
    public void Draw_fifty_stages()
    {
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "stages")).FullName;
        // Chunks of 5 * 2 = 10 seeds give five files, from 01-10.png to 41-50.png.
        foreach (var seeds in Enumerable.Range(1, 50).Chunk(Columns * Rows))
            DrawSheet(seeds, Path.Combine(folder, $"{seeds[0]:00}-{seeds[^1]:00}.png"));

        TestContext.Current.TestOutputHelper?.WriteLine(folder);
    }

    private static void DrawSheet(int[] seeds, string path)
    {
        var width = SampleRift.Width * CellSize;
        var height = SampleRift.Height * CellSize;
        using var surface = SKSurface.Create(new SKImageInfo(width * Columns, height * Rows));
        surface.Canvas.Clear(SKColors.Black);

        for (var i = 0; i < seeds.Length; i++)
        {
            // Restores the canvas matrix at the end of each pass. Without it, the offsets and
            // scales of the stages would add up.
            using var place = new SKAutoCanvasRestore(surface.Canvas);
            // Index 7 lands in column 2, row 1. The move comes before the scaling, so it counts in
            // pixels, while DrawStage can work in cells.
            surface.Canvas.Translate(i % Columns * width, i / Columns * height);
            surface.Canvas.Scale(CellSize);
            DrawStage(surface.Canvas, SampleRift.Generate((uint)seeds[i]));
        }

        using var file = File.Create(path);
        surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }

    private static void DrawStage(SKCanvas canvas, ZoneProceduralStageData stage)
    {
        foreach (var group in stage.ResultUnveilGroups.Where(group => !group.NonPlayable))
        {
            // 67 and 360 have no common factor, so hues repeat only after 360 ids, and ids that
            // follow each other look clearly different.
            foreach (var cell in group.Cells)
                DrawCells(canvas, stage, cell, 1, 1, SKColor.FromHsl(group.Id * 67 % 360, 45, 45 + group.Id % 5 * 5));
        }

        foreach (var placed in stage.ResultPlacedObjects)
        {
            var (width, height) = SampleRift.SizeOf(placed);
            var hue = 40 * SampleRift.Footprints.FindIndex(footprint => footprint.ZoneType == placed.ZoneType);
            DrawCells(canvas, stage, placed.TargetCell, width, height, SKColor.FromHsl(hue, 90, 20));
        }

        using var pen = new SKPaint { Color = SKColors.White, StrokeWidth = 0.5f, IsStroke = true };
        foreach (var edge in stage.PathEdges)
            canvas.DrawLine(edge.StartX, edge.StartY, edge.EndX, edge.EndY, pen);

        var start = stage.ResultUnveilGroups.Find(group => group.Id == stage.PlayerStartUnveilId);
        var (x, y) = StageObjectGenerationStep.FindUnveilGroupCenterCell(start.Cells, stage.MapWidth);
        canvas.DrawCircle(x, y, 3, pen);
    }

    private static void DrawCells(SKCanvas canvas, ZoneProceduralStageData stage, int cell, int width, int height, SKColor color)
    {
        // A cell number is x + y * MapWidth. On a map 100 wide, cell 205 is x 5, y 2.
        using var paint = new SKPaint { Color = color };
        canvas.DrawRect(cell % stage.MapWidth, cell / stage.MapWidth, width, height, paint);
    }
}
