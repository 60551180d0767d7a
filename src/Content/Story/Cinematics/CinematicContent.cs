namespace Pallmere.Content.Story;

internal static class CinematicContent
{
    /// <summary>Adds the screenplay of a cinematic. It is created again for each playback.</summary>
    public static void AddCinematic(this ContentBuilder content, Key cinematic, Func<Screenplay> write)
    {
        var prefab = new PrefabAssetReference { GUID = $"Cinematics/{(int)cinematic}" };
        Catalogue.Add(prefab.GUID, () => new Template(() => write().Build($"Cinematic {GameEnum.GetName(cinematic)}")));
        content.Assets.Add(AssetCategory.CinematicViewType, cinematic, () => new CinematicViewType { PrefabAssetReference = prefab });
    }
}
