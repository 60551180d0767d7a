namespace Pallmere.Content.Startup;

/// <summary>Adds the chart of the game. It is created late, because it needs the features of all areas.</summary>
internal static class GameStatesContent
{
    public static void AddTo(ContentBuilder content) =>
        content.Assets.Add(AssetCategory.SingletonConfiguredAssets, ConfiguredAssets.CompositionRootState, () => new CompositionRootState
        {
            RootState = new RootState
            {
                Login = CreateLogin(content.ServerSettings, FeaturesOf(content)),
                OfflineFeatures = FeaturesOf(content),
                AppContextState = CreateAppContext(CreateZoneState(content.Hud, ModesContent.Exploring().LiftingAtHome(content))),
            },
        });

    private static Dictionary<string, bool> FeaturesOf(ContentBuilder content) =>
        content.OfflineFeatures.ToDictionary(feature => feature.ToString(), _ => true);

    private static LoginConfiguration? CreateLogin(ServerSettings server, Dictionary<string, bool> features) => server switch
    {
        { ShowLoginScreen: true } => null,
        { Host: "" } => LoginConfiguration.Offline with { OverrideFeatureFlags = features },
        _ => new LoginConfiguration(server.Host, StartLevel: 1, AccountSelection.LastUsedAccount, server.SingleSignOn, features),
    };

    private static AppContextState CreateAppContext(ZoneState zone) => new()
    {
        SharedStageScene = SharedWorldContent.Scene,
        PreloadUiState = new PreloadUiState { ZoneState = zone },
        ZoneServicesState = new LoadZoneAndActivateZoneServicesState { TutorialQuestId = TutorialContent.LastQuest },
        ZoneState = zone,
    };

    private static ZoneState CreateZoneState(HudWires wires, GameWorldInteractionState exploring) => new()
    {
        CinematicMovieStripesViewType = UiViewTypes.Get("CinematicMovieStripesView"),
        CinematicFadeToBlackViewType = UiViewTypes.Get("CinematicFadeToBlackView"),
        TextUserFeedbackViewType = UiViewTypes.Get("TextUserFeedbackView"),
        MainHUDResourceDropsViewType = UiViewTypes.Get("MainHUDResourceDropsView"),
        HomeStageState = HudStateContent.Home(wires, exploring),
        VisualProgressionStageState = HudStateContent.VisualProgression(wires, exploring),
        ExplorationStageState = HudStateContent.Exploration(wires, exploring),
    };
}
