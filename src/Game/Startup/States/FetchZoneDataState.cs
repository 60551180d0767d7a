using Pallmere.Pipeline;

namespace Pallmere.Game.Startup;

/// <summary>
/// Fetches the state with which the simulation starts: from the save, from the new game of the design, or from the server.
/// </summary>
public sealed class FetchZoneDataState : GameState
{
    [Install] public IAssetService AssetService = null!;
    [Install] public ILocalizationServiceWrapper LocalizationServiceWrapper = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IZoneActionFilePersistenceService ZoneActionFilePersistenceService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public IJsonSerializer JsonSerializer = null!;
    [Install] public IFeatureFlagService FeatureFlags = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public IEventService EventService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IEventCalendar EventCalendar = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    private static readonly IStateChartEvent TryAgain = StateChartFactory.CreateEvent(nameof(TryAgain));
    private static readonly IStateChartEvent BeginAnew = StateChartFactory.CreateEvent(nameof(BeginAnew));
    private static readonly IStateChartEvent GoBack = StateChartFactory.CreateEvent(nameof(GoBack));

    private readonly WaitForZoneReadyState _waitForZoneReadyState = new();

    /// <summary>The time-out in seconds.</summary>
    public float LoadLocalSaveTimeout { get; init; } = 8;

    /// <summary>The state, which is complete when the chart has ended.</summary>
    public ZoneStateContainer Container { get; private set; } = Empty();

    private LoginConfiguration Login => NetworkInfoService.LoginConfiguration;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial();
        var final = editor.Final();
        var source = editor.Choice("OnlineOfflineChoice");
        var newPlayer = editor.State("LoadPlayerStateFromDisk");
        var ask = editor.State("AskWhetherToBeginAnew");
        var askForPrevious = editor.State("AskWhetherToGoBack");
        var save = editor.State("LoadOfflineState");
        var saveFailed = editor.State("LoadOfflineStateFailed");
        var newStages = editor.State("LoadZoneStateFromDisk");
        var waitForServer = editor.State("WaitForZoneReady");
        var initialData = editor.State("ApplyInitialData");
        var featureFlags = editor.State("EnableFeatureFlags");

        initial.Transition().Effect(() => Container = Empty()).Target(source);
        source.Transition().Condition(IsUseOfflineState).Condition(() => ZoneActionFilePersistenceService.OffersPreviousSave)
            .Target(askForPrevious);
        source.Transition().Condition(IsUseOfflineState).Condition(() => ZoneActionFilePersistenceService.KeepsFailing).Target(ask);
        source.Transition().Condition(IsUseOfflineState).Target(save);
        source.Transition().Condition(NetworkInfoService.IsOfflineMode).Target(newPlayer);
        source.Transition().ElseCondition().Target(waitForServer);

        askForPrevious.Entry(() => SystemPopupService.OpenPreviousFarmPopup(
            () => editor.StateChart.Trigger(GoBack), () => editor.StateChart.Trigger(TryAgain)));
        askForPrevious.Event(GoBack).Effect(ZoneActionFilePersistenceService.GoBack).Target(save);
        askForPrevious.Event(TryAgain).Target(save);

        ask.Entry(() => SystemPopupService.OpenFarmUnusablePopup(
            () => editor.StateChart.Trigger(TryAgain), () => editor.StateChart.Trigger(BeginAnew)));
        ask.Event(TryAgain).Target(save);
        ask.Event(BeginAnew).Effect(ZoneActionFilePersistenceService.SetSaveAside).Target(newPlayer);

        save.Do(LoadOfflineState);
        save.Exit(() => MessageHub.UnsubscribeAll(this));
        save.TransitionDelayed(saveFailed, LoadLocalSaveTimeout);
        save.Transition().Condition(HasPlayer).Target(featureFlags);
        save.Transition().ElseCondition().Target(newPlayer);

        // The file exists but can't be opened.
        saveFailed.Entry(() =>
        {
            if (ZoneActionFilePersistenceService.ReadObstacle is { } obstacle)
                SystemPopupService.OpenSaveUnreadablePopup(obstacle, () => editor.StateChart.Trigger(TryAgain));
            else
                PallmereCoreLogger.Error("Unable to load local state save file");
        });
        saveFailed.Event(TryAgain).Target(save);

        newPlayer.Do(LoadPlayerStateFromDesignAssets);
        newPlayer.Transition().Condition(() => HasPlayer() || ZavirazozAzureduvService.IsEnabled).Target(newStages);

        newStages.Do(LoadZoneStateFromDesignAssets);
        newStages.Transition().Target(featureFlags);

        featureFlags.Entry(EnableOfflineFeatureFlags);
        featureFlags.Entry(ApplyCalendar);
        featureFlags.Transition().Target(final);

        waitForServer.DoTechTracking("Waiting for ZoneReady");
        waitForServer.Nest(_waitForZoneReadyState.SetupStateChart);
        waitForServer.Transition().Target(initialData);

        initialData.Entry(ApplyRespGetInitialData);
        initialData.Transition().Target(final);
    }

    private static ZoneStateContainer Empty() => new([], null!, []);

    private static ZoneStageState DeserializeStageState(string key, string json)
    {
        using var measurement = new ProfilingService.ProfilingHandle($"DeserializeStageState[{key}]");
        return PallmereJsonConvert.DeserializeFromDatabase<ZoneStageState>(json)!;
    }

    private static ZoneStageConfig DeserializeProceduralStageConfig(string key, string json)
    {
        using var measurement = new ProfilingService.ProfilingHandle($"DeserializeProceduralStageConfig[{key}]");
        var compressed = PallmereJsonConvert.DeserializeFromDatabase<ZoneCompressedStageConfig>(json)!.CompressedStageConfig;
        return PallmereJsonConvert.DeserializeFromDatabase<ZoneStageConfig>(PallmereJsonCompress.DecompressJson(compressed))!;
    }

    private bool HasPlayer() => Container.Player != null;

    private bool IsUseOfflineState() =>
        Login.IsUseOfflineState() && (Login.AccountSelection.SaveFileName != null || ZoneActionFilePersistenceService.SaveFileExists());

    private void LoadOfflineState(IStateChartDoActivity activity)
    {
        MessageHub.SubscribeOnce<ZoneStateContainerReadEvent>(TakeOver, this);
        MessageHub.Publish(new RequestZoneStateContainerRead(Login.AccountSelection.SaveFileName));

        void TakeOver(ZoneStateContainerReadEvent answer)
        {
            if (answer.Container is { } saved)
            {
                AssignPlayerState(saved.Player);
                Container.Stages.AddRange(saved.Stages);
                Container.ProceduralStageConfigs.AddRange(saved.ProceduralStageConfigs ?? []);
            }

            activity.Complete();
        }
    }

    private void LoadPlayerStateFromDesignAssets(IStateChartDoActivity activity)
    {
        // If the game runs on authoring assets, the player's state comes together with the stages.
        if (ZavirazozAzureduvService.IsEnabled)
        {
            activity.Complete();
            return;
        }

        AssetService.LoadAsset<TextAsset, GameDesign>(
            GameDesign.GENERATED_ZonePlayerState, AssetCategory.GameDesignData, Read, activity, () => Read(null));

        void Read(TextAsset? document)
        {
            if (document == null)
                PallmereCoreLogger.Error($"Could not load {GameDesign.GENERATED_ZonePlayerState}");
            else
                AssignPlayerState(PallmereJsonConvert.DeserializeObject<ZonePlayerState>(document.Text)!);
        }
    }

    private void LoadZoneStateFromDesignAssets(IStateChartDoActivity activity)
    {
        if (ZavirazozAzureduvService.IsEnabled)
        {
            var newGame = NewGameData.Instance.Start();
            AssignPlayerState(newGame.Player);
            Container.Stages.Add(newGame.GetStage(EntityIdConstants.HomeStage)!);
            activity.Complete();
            return;
        }

        LoadStageState(EntityIdConstants.HomeStage, "Could not load HomeStage ", activity.Split());
        if (Container.Player.CurrentStage != EntityIdConstants.HomeStage)
            LoadStageState(Container.Player.CurrentStage, "Could not load CurrentStage ", activity.Split());
        activity.Complete();
    }

    private void LoadStageState(EntityId stageId, string failure, IStateChartDoActivity? activity)
    {
        // The list is kept, so that a load that continues after a restart doesn't add to the new state.
        var stages = Container.Stages;
        AssetService.LoadAsset<TextAsset>(stageId, AssetCategory.StageState, (document, _) => Read(document), activity, () => Read(null));

        void Read(TextAsset? document)
        {
            if (document == null)
                PallmereCoreLogger.Error(failure + stageId);
            else
                stages.Add(DeserializeStageState(stageId.ToString(), document.Text));
        }
    }

    private void AssignPlayerState(ZonePlayerState player)
    {
        Container.Player = player;
        player.CreationTime = TimeProvider.GetDateTimeNow();
        LocalizationServiceWrapper.SetPlayerGender(player.Customization.IsFemale);
    }

    private void ApplyCalendar()
    {
        EventService.FollowCalendar(Container.Player);
        InfoService.Server.MarketChallengeModel.SetOverrideStartTime(
            EventCalendar.GetMarketChallengeStart(TimeProvider.GetDateTimeNow()));
    }

    private void EnableOfflineFeatureFlags()
    {
        var dropped = FeatureFlagService.OfflineReleaseBuildDeactivatedFeatures
            .Concat(ApplicationHelper.IsWebGL() ? FeatureFlagService.OfflineBrowserDeactivatedFeatures : []);
        FeatureFlags.SetFeatureFlags(
            Login.OverrideFeatureFlags ?? FeatureFlagService.OfflineFeatureFlags.ExceptBy(dropped, flag => flag.Key).ToDictionary());
    }

    private void ApplyRespGetInitialData()
    {
        var data = NetworkService.GetCurrentData()!;
        foreach (var (id, json) in data.ContainerIdToJson)
        {
            if (GameStateContainerIds.IsProceduralStageConfig(id))
                Container.ProceduralStageConfigs.Add(DeserializeProceduralStageConfig(id, json));
            else if (id != GameStateContainerIds.CharacterData)
                Container.Stages.Add(DeserializeStageState(id, json));
        }

        Container.Player =
            JsonSerializer.DeserializeFromDatabase<ZonePlayerState>(data.ContainerIdToJson[GameStateContainerIds.CharacterData])!;
        LocalizationServiceWrapper.SetPlayerGender(Container.Player.Customization.IsFemale);
        FeatureFlags.SetFeatureFlags(data.FeatureFlagsInfo.ActivatedFeatureFlags);
        EventService.SetEventTimesInfo(data.EventTimesInfo);
        ServerRequestService.SetInitialGuildId(data.GuildId);

        // Actions that the last simulation has executed while it was being stopped don't belong to this state.
        ZoneActionQueueService.ClearQueuedActions();
        ZoneActionQueueService.RecoverLoss(Container.Player.LastActionExecutionTimeStamp);
        ZoneActionQueueService.ResetZoneActionBatchSeqIdCounter();
    }
}
