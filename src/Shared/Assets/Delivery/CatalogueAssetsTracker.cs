using System.Diagnostics;

namespace Com.Tarvosk.Core.Frontend.Engine;

/// <summary>
/// Records which assets each phase of the game loads first, and which code asks for them. The game runs with it switched off.
/// </summary>
public sealed class CatalogueAssetsTracker(bool isEnabled = false)
{
    private static readonly string[] CallStackStartClasses = ["AssetService", "CatalogueAssetProvider"];

    private readonly HashSet<string> _loadedAssets = [];

    public enum LoadType
    {
        Generic,
        Scene,
        Sprite,
    }

    public sealed record Section(string Name, List<Asset> Assets);

    public sealed record Asset(string Path, string Guid, LoadType LoadType, string[] CallStack);

    public List<Section> Sections { get; } = [];

    public void SetSection(string sectionName)
    {
        if (isEnabled)
            Sections.Add(new Section(sectionName, []));
    }

    public void OnAssetLoaded(string guid, Type type)
    {
        if (!isEnabled || !_loadedAssets.Add(guid))
            return;
        if (Sections.Count == 0)
            SetSection("Default");
        Sections[^1].Assets.Add(new Asset("", guid, LoadTypeOf(type), GetCallers()));
    }

    private static LoadType LoadTypeOf(Type type) =>
        type == typeof(Sprite) ? LoadType.Sprite : type == typeof(Scene) ? LoadType.Scene : LoadType.Generic;

    /// <summary>The stack of callers, without the last classes that only forward the load.</summary>
    private static string[] GetCallers()
    {
        var frames = new StackTrace(fNeedFileInfo: true).GetFrames();
        var start = Array.FindLastIndex(frames, frame => CallStackStartClasses.Contains(frame.GetMethod()?.DeclaringType?.Name));
        return [.. frames.Skip(start).Select(frame =>
            $"{frame.GetMethod()?.DeclaringType?.Name}.{frame.GetMethod()?.Name}:{frame.GetFileLineNumber()}")];
    }
}
