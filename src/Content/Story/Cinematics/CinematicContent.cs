namespace Pallmere.Content.Story;

internal static class CinematicContent
{
    /// <summary>Gives a cinematic of the design its screenplay, which is written anew for each playback.</summary>
    public static void AddCinematic(this ContentBuilder content, Key cinematic, Func<Screenplay> write)
    {
        var prefab = new PrefabAssetReference { GUID = $"Cinematics/{(int)cinematic}" };
        Catalogue.Add(prefab.GUID, () => new Template(() => write().Build($"Cinematic {GameEnum.GetName(cinematic)}")));
        content.Assets.Add(AssetCategory.CinematicViewType, cinematic, () => new CinematicViewType { PrefabAssetReference = prefab });
    }
}
