using Pallmere.Design.Tests;
using Pallmere.Pipeline;
using Pallmere.Shared.Json;
using SkiaSharp;
using static Pallmere.Pipeline.PreviewTextureGeneration;

namespace Pallmere.Content.Tests;

/// <summary>Draws a stage from above for designers, with the contents of its cells on the left and its areas on the right.</summary>
internal static class StagePreview
{
    private const int CellSize = 6;
    private const byte Covered = 1, Free = 2;

    /// <param name="name">The name of a stage, or the key of a rift's theme.</param>
    /// <param name="seed">The seed that determines the rift and the colours of the areas.</param>
    public static int Draw(string name, string file, int seed)
    {
        GameEnum<Key>.Initialize(DesignDocuments.KeyNames);
        DesignDocuments.KeyMapping.Initialize();
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        var design = NewGameDocuments.Simulate(NewGameDocuments.Read(), DesignDocuments.Stages.Except([EntityIdConstants.HomeStage]))
            .GameDesign;
        var isRift = GameEnum<Key>.TryParse(name, out var theme) && design.RiftThemeConfigs.Contains(theme);
        if (!isRift && !design.StageConfigs.Any(stage => stage.Name == name))
        {
            var names = design.StageConfigs.Select(x => x.Name).Concat(design.RiftThemeConfigs.Select(x => GameEnum.GetName(x.ZoneType)));
            Console.Error.WriteLine($"There is no stage or rift \"{name}\", but there are {string.Join(", ", names)}.");
            return 1;
        }

        var plan = isRift ? OfRift(design, ShippedRifts.Generate(design, theme, (uint)seed)) : OfStage(design, name);
        Studio.Play(64, 64, _ => Save(plan, seed, file));
        return 0;
    }

    private static Plan OfStage(IZoneGameDesign design, string name)
    {
        var meta = design.StageConfigs.Single(stage => stage.Name == name);
        var stage = design.GetStageConfig(meta.StageId);
        var plan = new Plan(meta.Width, meta.Height);
        stage.StageUnveilGroups.ForEach(area => plan.AddArea(area.Cells));
        foreach (var placed in stage.StageObjects.Where(placed => placed.X >= 0))
            plan.Cover(placed.X, placed.Y, design.Footprints.Get(design.ZoneTypes.Get(placed.EntityId).ZoneType), placed.FootprintRotation);
        return plan;
    }

    private static Plan OfRift(IZoneGameDesign design, ZoneProceduralStageData rift)
    {
        var plan = new Plan(rift.MapWidth, rift.MapHeight);
        foreach (var area in rift.ResultUnveilGroups.Where(area => !area.NonPlayable))
            plan.AddArea(area.Cells);
        foreach (var placed in rift.ResultPlacedObjects)
        {
            var (y, x) = Math.DivRem(placed.TargetCell, rift.MapWidth);
            plan.Cover(x, y, design.Footprints.Get(placed.ZoneType), placed.TargetRotation);
        }

        return plan;
    }

    private static IEnumerator Save(Plan plan, int seed, string file)
    {
        var width = plan.Width;
        var height = plan.Height;
        var material = new Material();
        using var sheet = SKSurface.Create(new SKImageInfo(2 * width * CellSize, height * CellSize));
        sheet.Canvas.Scale(CellSize, -CellSize);
        Color32[][] halves = [CreateCellGridTexture(plan.Cells, width, height), CreateUnveilGroupTexture(plan.Areas, width, height, seed)];
        foreach (var (half, pixels) in halves.Index())
        {
            UpdateTexture(material.Values.GetTexture(MainTexture), material, pixels, width, height);
            using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
            material.Values.GetTexture(MainTexture)!.Read(picture.GetPixelSpan());
            using var image = SKImage.FromBitmap(picture);
            sheet.Canvas.DrawImage(image, half * width, -height, new SKSamplingOptions(SKFilterMode.Nearest));
        }

        using var whole = sheet.Snapshot();
        using var png = whole.Encode();
        File.WriteAllBytes(file, png.ToArray());
        yield break;
    }

    private sealed record Plan(int Width, int Height)
    {
        private int _areaCount;

        public byte[] Cells { get; } = new byte[Width * Height];

        public int[] Areas { get; } = new int[Width * Height];

        public void AddArea(List<int> cells)
        {
            _areaCount++;
            cells.ForEach(cell => (Cells[cell], Areas[cell]) = (Free, _areaCount));
        }

        public void Cover(int x, int y, ZoneFootprintConfig footprint, int turn)
        {
            var (across, along) = GridUtils.GetRotatedFootprint(footprint.GridSizeX, footprint.GridSizeY, turn);
            for (var row = y; row < y + along; row++)
                Cells.AsSpan(row * Width + x, across).Fill(Covered);
        }
    }
}
