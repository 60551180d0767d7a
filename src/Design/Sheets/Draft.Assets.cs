using Pallmere.Engine.Assets;

namespace Pallmere.Design;

/// <summary>This part contains the steps that concern the whole design and not a single line of it.</summary>
public sealed partial class Draft
{
    private static void CreateEmptyAssets()
    {
        RuntimeEditorCode.CreateAsset(new ZavirazozAzureduvService(), ZavirazozAzureduvService.AssetPath);
        RuntimeEditorCode.CreateAsset(new EnumGameAssets(), EnumGameAssets.AssetPath);
        RuntimeEditorCode.CreateAsset(new NewGameData(), NewGameData.AssetPath);
        foreach (var list in ListConfigInfo.WrapperToList.Values)
            Create((ConfiguredAsset)Activator.CreateInstance(list)!, "Lists", list.Name);
    }

    private static IEnumerable<IKeyedEntries> EntriesOf(ConfiguredAsset asset) => asset switch
    {
        ZoneKeyData key => key.GetSubIdProviders(),
        BaseEntityConfigData entity => entity.SubIdProviders,
        IKeyedEntries standalone => [standalone],
        _ => [],
    };

    private static void RefuseSharedIds()
    {
        var ids = RuntimeEditorCode.LoadAllAssetsOfType<ConfiguredAsset>().OfType<IIdProvider>().SelectMany(provider => provider.AllIds);
        if (ids.CountBy(id => id).FirstOrDefault(id => id.Value > 1) is { Value: > 1 } shared)
            throw new DesignException($"\"{DesignIds.NameOf(shared.Key)}\" is the id of several things.");
    }

    /// <summary>Sets the ids of orders, tasks and rewards that have none, from the name of their owner and their position.</summary>
    private void NumberEntries()
    {
        foreach (var asset in RuntimeEditorCode.LoadAllAssetsOfType<ConfiguredAsset>())
        {
            foreach (var (position, entry) in EntriesOf(asset).SelectMany(owner => owner.GetKeyedEntries()))
            {
                if (entry.KeyId.IsInvalid)
                    entry.KeyId = Claim($"{asset.Name}/{position}");
            }
        }
    }
}
