using Pallmere.Pipeline;
using static Generated.GameDesign;

namespace Pallmere.Game.Startup;

/// <summary>Loads the names in the design data, before anything that uses them is read.</summary>
public sealed class LoadGameDesignState : GameState
{
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IGameDesignProviderService GameDesignProviderService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var isOffline = editor.Choice("UpdateCachedGameDesignChoice");
        var download = editor.State("UpdateCachedGameDesignState");
        var enums = editor.State("EnumsState");
        var idNames = editor.State("GameIdMetaState");

        initial.Transition().Target(isOffline);
        isOffline.Transition().Condition(NetworkInfoService.IsOfflineMode).Target(enums);
        isOffline.Transition().ElseCondition().Target(download);

        download.DoTechTracking("Game design download");
        download.Entry(LoadingScreenService.ShowDownloadMode);
        download.Measure("UpdateCachedGameDesignData");
        download.Do(GameDesignProviderService.UpdateCachedGameDesignData);
        download.Exit(LoadingScreenService.HideDownloadMode);
        download.Transition().Target(enums);

        enums.DoTechTracking("Enum initialization");
        enums.Measure(nameof(LoadEnums));
        enums.Do(LoadEnums);
        enums.Transition().Target(idNames);

        idNames.DoTechTracking("GameId initialization");
        idNames.Measure(nameof(LoadGameIdMeta));
        idNames.Do(LoadGameIdMeta);
        idNames.Transition().Target(editor.Final("Final"));
    }

    private void LoadEnums(IStateChartDoActivity activity)
    {
        if (ZavirazozAzureduvService.IsEnabled)
            ZavirazozAzureduvService.InitEnumMapping();
        else
            LoadEnumDocuments(activity);
        activity.Complete();
    }

    private void LoadEnumDocuments(IStateChartDoActivity activity)
    {
        LoadEnum<GameEnums>(activity.Split()!, GENERATED_ZoneEnum_GameEnums);
        LoadEnum<AssetCategory>(activity.Split()!, GENERATED_ZoneEnum_AssetCategory);
        LoadEnum<AssetType>(activity.Split()!, GENERATED_ZoneEnum_AssetType);
        LoadEnum<AssetVariation>(activity.Split()!, GENERATED_ZoneEnum_AssetVariation);
        LoadEnum<AssetVariationGroup>(activity.Split()!, GENERATED_ZoneEnum_AssetVariationGroup);
        LoadEnum<GameDesign>(activity.Split()!, GENERATED_ZoneEnum_GameDesign);
        LoadEnum<ConfiguredAssets>(activity.Split()!, GENERATED_ZoneEnum_ConfiguredAssets);
        LoadEnum<ZoneArchetype>(activity.Split()!, GENERATED_ZoneEnum_ZoneArchetype);
        LoadEnum<ZoneTypeNames.Group>(activity.Split()!, GENERATED_ZoneEnum_ZoneGroup);
        LoadEnum<Key>(activity.Split()!, GENERATED_ZoneEnum_ZoneKey);
        LoadEnumsMapping(activity.Split()!);
    }

    private void LoadEnum<T>(IStateChartDoActivity activity, GameDesign document)
        where T : struct, Enum =>
        GameDesignProviderService.LoadGameDesignConfig<Dictionary<string, T>>(document, GameEnum<T>.Initialize, activity);

    private void LoadEnumsMapping(IStateChartDoActivity activity) =>
        GameDesignProviderService.LoadGameDesignConfig<ZoneEnumsMapping>(
            GENERATED_ZoneEnumsMapping, static mapping => mapping.Initialize(), activity);

    private void LoadGameIdMeta(IStateChartDoActivity activity)
    {
        if (ZavirazozAzureduvService.IsEnabled)
        {
            GameIdMeta.Initialize(new DavoGameIdMeta());
            activity.Complete();
            return;
        }

        GameDesignProviderService.LoadGameDesignConfig<Dictionary<int, string>>(GENERATED_ZoneGameIdMeta, GameIdMeta.Initialize, activity);
    }
}
