/*
 * Runs the campaigns of the CRM backend: it loads them, decides which display point may show
 * content now, and passes the player's answers on. StartService requests the contents and the
 * placeholder definitions in parallel. FinishLoading runs once both have answered or the time
 * limit has passed, and then raises OnContentAndPlaceholdersDataReceived. After that, views ask
 * HasCrmContentToShow and read CurrentDisplayPoint, while timers refresh the contents and retry
 * pending actions. Everything that changes lives in State, and callbacks that can outlast a run
 * compare the state they captured with the current one.
 */
using static Pallmere.Game.Shop.CrmDisplayPointsConstants;

namespace Pallmere.Game.Shop;

/// <inheritdoc cref="ICRMServiceWrapper"/>
public sealed partial class CRMServiceWrapper : BaseService<CRMServiceWrapper.CRMServiceWrapperState>, ICRMServiceWrapper
{
    private const int ContentUpdateIntervalMinutes = 5;
    private const float PendingActionsRequestTimeoutSeconds = 3;

    // The maximum waiting time. There is no answer if a list is null or the server is under maintenance.
    private const float LongestLoadingSeconds = 10;

    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IShopSalePopupService ShopSalePopupService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMultiplayerDataChangedService MultiplayerDataChangedService = null!;
    [Install] public IServerRequestService ServerRequestService = null!;

    public event Action? OnContentAndPlaceholdersDataReceived;

    public string CurrentDisplayPoint => State.CurrentDisplayPoint;

    private static ILocalizationService Texts => LocalizationService.Instance;

    private CoreCrmService Campaigns => State.CrmService;

    private IZonePlayerInfo Player => InfoService.Player;

    private bool IsCrmEnabled =>
        !CinematicService.HasPendingCinematic() && !CinematicService.IsCinematicPlaying() && State.HasSuccessfullyRequestedContent;

    public bool HasCrmContentToShow<TModel>(string? forDisplayPoint = null)
        where TModel : IContentModel
    {
        // The order matters: evaluating the points uses up Login and Home, which must not happen
        // while a cinematic blocks campaigns or no content has been loaded. If no point applies,
        // CurrentDisplayPoint keeps its earlier value.
        if (!IsCrmEnabled || EvaluateCurrentDisplayPoints() is not [_, ..] points)
            return false;
        // The first match wins, so the order of the points is their priority. Without
        // forDisplayPoint each point is accepted. Find returns null when nothing matches, which
        // becomes None.
        State.CurrentDisplayPoint = points.Find(point => GetContentForDisplayPoint(point) is TModel && (forDisplayPoint ?? point) == point)
            ?? None;
        return State.CurrentDisplayPoint != None;
    }

    /// <summary>
    /// The second point is tried only if the first has no content. CurrentDisplayPoint then names
    /// the point that matched, or None if the search found nothing.
    /// </summary>
    public bool HasCrmLowEnergyOfferContentToShow() =>
        HasCrmContentToShow<HiddenModel>(HomeOrChapterStageLowEnergy) || HasCrmContentToShow<HiddenModel>(HomeChapterMazeTsmStageLowEnergy);

    public IContentModel? GetContentForDisplayPoint(string displayPoint) =>
        Campaigns.GetContentForDisplayPoint(displayPoint, getBackendUpdate: true, CrmContentType.ALL);

    public void Open(IContentModel contentModel, string displayPoint) => Campaigns.Open(contentModel, displayPoint);

    public void AcceptCRMOffer(IContentModel contentModel, string displayPoint) =>
        Campaigns.Allow(contentModel, displayPoint, getBackendUpdate: true);

    public void DeclineCRMOffer(IContentModel contentModel, string displayPoint) =>
        Campaigns.Dismiss(contentModel, displayPoint, getBackendUpdate: true);

    public void LoadDataIntoScreenElements(IReadOnlyList<CRMScreenElementBase> elements, ScreenVO screenVo) =>
        Campaigns.LoadDataIntoScreenElements(elements, screenVo);

    public void SchedulePendingActionsRequest()
    {
        // Removing the earlier task leaves at most one request waiting. The delay grows by one
        // second per failure in a row: 3 seconds at first, 5 after two failures.
        TimedTaskService.RemoveTask(ref State.PendingActionsRequestTask);
        State.PendingActionsRequestTask = TimedTaskService.AddTask(
            State.PendingActionsRetryCount + PendingActionsRequestTimeoutSeconds, _ => RequestPendingActions());
    }

    protected override void StartService()
    {
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(OnLifecycleChanged, this);
        MessageHub.Subscribe<ZoneCrmRewardAvailableEvent>(_ => MessageHub.PublishDeferred(new ZoneCollectCrmRewardAction()), this);
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(OnStageSwitched, this);
        MessageHub.Subscribe<ReadyToPlayEvent>(CollectWaitingRewards, this);

        // SessionInfo must exist by now, so the network service has to be logged in before this
        // service starts. The network is created first because the campaign service is built on
        // it.
        State.Network = new CrmNetwork(NetworkService.SessionInfo!.Url!, NetworkService.CreateCrmHttp(), NetworkService.GetAuthHeaders());
        State.CrmService = new CoreCrmService(Texts.CurrentLanguage, State.Network, this, this);
        // The handlers are attached before the first request below, so that no answer is missed. A
        // failed request also counts as an answer, because loading must go on without campaigns.
        Campaigns.ContentReceivedEvent += () => OnContentAnswered(hasSucceeded: true);
        Campaigns.ContentReceiveFailedEvent += _ => OnContentAnswered(hasSucceeded: false);
        Campaigns.ContentReadyToShowEvent += CollectHiddenLoginContent;
        Texts.OnLanguageChanged += Campaigns.ChangeLanguage;

        // The timer starts before both requests, so that FinishLoading can remove it even if the
        // answers come at once.
        State.LoadingTask = TimedTaskService.AddTask(LongestLoadingSeconds, _ => FinishLoading());
        UpdateContentRegularly();
        GetPlaceholders(State);
        MultiplayerDataChangedService.Register<CrmTargetCreated>(OnCrmTargetCreated);
    }

    protected override void StopService()
    {
        Campaigns.SaveData();
        State.Network.Callbacks = null;
        // Texts is a shared instance that outlives this run, and UnsubscribeAll covers only the
        // message hub. Without this line a stopped campaign service would still receive language
        // changes.
        Texts.OnLanguageChanged -= Campaigns.ChangeLanguage;
        MessageHub.UnsubscribeAll(this);
        TimedTaskService.RemoveTask(ref State.LoadingTask);
        TimedTaskService.RemoveTask(ref State.NextContentUpdateTask);
        TimedTaskService.RemoveTask(ref State.PendingActionsRequestTask);
        MultiplayerDataChangedService.Unregister<CrmTargetCreated>();
    }

    private List<string> EvaluateCurrentDisplayPoints()
    {
        // The first evaluation of a run offers only Login. It also marks Home as shown, so that
        // the login and the home screen don't follow each other directly. Home becomes available
        // again after the next switch to the home stage.
        if (!State.HasShownLoginDisplayPoint)
        {
            State.HasShownLoginDisplayPoint = State.HasShownHomeStageDisplayPoint = true;
            return [Login];
        }

        var stage = Player.Stage.CurrentStage;
        var isHome = stage == EntityIdConstants.HomeStage;
        var type = Player.Stage.GetStageType(stage);
        if (isHome && !State.HasShownHomeStageDisplayPoint)
        {
            State.HasShownHomeStageDisplayPoint = true;
            return [Home];
        }

        // The threshold itself counts as low. At home with low energy the result is UIClosedHome,
        // HomeOrChapterStageLowEnergy and HomeChapterMazeTsmStageLowEnergy, in this order. In a
        // timed stage with low energy it is only the last one.
        var isLow = Player.Energy.GetCurrentEnergy(TimeService.GetDateTimeNow()) <= ShopSalePopupService.GetLowEnergyOfferEnergyThreshold();
        (string Name, bool Applies)[] points =
        [
            (UIClosedHome, isHome),
            (RiftStage, stage == EntityIdConstants.RiftStage),
            (ChapterStage, type == ZoneStageType.Exploration),
            (MultiStageEventStage, type == ZoneStageType.MultiStageEventStage),
            (HomeOrChapterStageLowEnergy, isLow && (isHome || type == ZoneStageType.Exploration)),
            (HomeChapterMazeTsmStageLowEnergy,
                isLow && (isHome || type is ZoneStageType.Exploration or ZoneStageType.TimedStage or ZoneStageType.MazeEventStage)),
        ];
        return [.. points.Where(point => point.Applies).Select(point => point.Name)];
    }

    private void UpdateContentRegularly()
    {
        // The method schedules itself again after each request. The task is kept in State so that
        // StopService can end the chain.
        Campaigns.GetContentUpdateFromCrmBackendModule();
        State.NextContentUpdateTask = TimedTaskService.AddTask(
            TimeService.GetDateTimeNow().AddMinutes(ContentUpdateIntervalMinutes), _ => UpdateContentRegularly());
    }

    private void OnCrmTargetCreated(CrmTargetCreated target)
    {
        // The device's values are put in lower case before they are looked up. A target without a
        // list of devices or platforms matches nothing, and both lists must match before the
        // contents are requested again.
        var device = NetworkService.DeviceInfoService.GetDeviceInfoExtras();
        if (target.ValidDevices?.Contains(device.DeviceTypeBaseOnPixelDensity.ToLowerInvariant()) == true
            && target.ValidPlatforms?.Contains(device.Platform.ToLowerInvariant()) == true)
        {
            Campaigns.GetContentUpdateFromCrmBackendModule();
        }
    }

    private void GetPlaceholders(CRMServiceWrapperState run)
    {
        // A failed request is treated as an empty list. Otherwise Definitions would stay null and
        // loading would last until the time limit.
        NetworkService.GetCrmPlaceholders<CrmPlaceholderDefinition?>(Take, _ => Take([]));

        void Take(CrmPlaceholderDefinition?[]? definitions)
        {
            run.Definitions = definitions ?? [];
            // The answer is stored in the run that asked for it, but only the current run may
            // finish loading. Whichever of the two answers comes second calls FinishLoading.
            if (IsRunning(run) && run.HasContentAnswer)
                FinishLoading();
        }
    }

    private void OnContentAnswered(bool hasSucceeded)
    {
        // This also runs after each regular update. A failed update turns campaigns off through
        // IsCrmEnabled until a later one succeeds, while FinishLoading does nothing after its
        // first run.
        State.HasContentAnswer = true;
        State.HasSuccessfullyRequestedContent = hasSucceeded;
        if (State.Definitions != null)
            FinishLoading();
    }

    private void CollectHiddenLoginContent(IContentModel content)
    {
        // Content can be reported more than once, and it must be opened only once. After loading
        // has finished, nothing would open the list any more, so nothing is added.
        if (!State.IsLoaded && content is HiddenModel hidden && hidden.ValidForDisplayPoint(Login)
            && !State.HiddenCrmContentsForLogin.Contains(hidden))
        {
            State.HiddenCrmContentsForLogin.Add(hidden);
        }
    }

    /// <summary>
    /// Hidden content for the login is opened before the shop starts, so that the first list already contains its offers.
    /// </summary>
    private void FinishLoading()
    {
        if (State.IsLoaded)
            return;
        // The flag is set before content is opened and listeners are called, so that a call from
        // one of them returns at once instead of starting over.
        State.IsLoaded = true;
        TimedTaskService.RemoveTask(ref State.LoadingTask);
        State.HiddenCrmContentsForLogin.ForEach(content => Open(content, Login));
        OnContentAndPlaceholdersDataReceived?.Invoke();
    }

    private void CollectWaitingRewards(ReadyToPlayEvent ready)
    {
        // Only the first ReadyToPlayEvent matters, because it covers rewards that were waiting
        // before the game was ready. Later ones are announced by ZoneCrmRewardAvailableEvent.
        MessageHub.Unsubscribe<ReadyToPlayEvent>(CollectWaitingRewards);
        if (Player.CrmRewardsInfo.HasRewardData())
            MessageHub.Publish(new ZoneCollectCrmRewardAction());
    }

    private void RequestPendingActions()
    {
        // The run is captured because the answer can arrive after a restart. The counter is then
        // changed in the old state, and a failure schedules nothing for the new run.
        var run = State;
        // Rewards that are already waiting end the chain: nothing is requested or scheduled until
        // SchedulePendingActionsRequest is called again.
        if (Player.CrmRewardsInfo.HasRewardData())
            return;
        ServerRequestService.Request(new CollectPendingActionsRequest(), () => run.PendingActionsRetryCount = 0, _ =>
        {
            run.PendingActionsRetryCount++;
            if (IsRunning(run))
                SchedulePendingActionsRequest();
        });
    }

    /// <summary>
    /// A switch to the home stage clears the flag, so Home is offered once per visit. A switch to
    /// another stage leaves it unchanged.
    /// </summary>
    private void OnStageSwitched(ZoneStageSwitchedEvent journey) =>
        State.HasShownHomeStageDisplayPoint &= journey.NewStage != EntityIdConstants.HomeStage;

    private void OnLifecycleChanged(ApplicationLifecycleChangedEvent change)
    {
        // The platform can end an app in the background without StopService being called, so the
        // data is saved here as well.
        if (change.AppLifecycle == AppLifecycle.ToBackground)
            Campaigns.SaveData();
    }

    /// <summary>Returns whether the run that sent a request still continues, because an answer can arrive after a restart.</summary>
    private bool IsRunning(CRMServiceWrapperState run) => IsActive && State == run;

    /// <summary>
    /// IsRunning compares references, so this must remain a class without its own equality. As a
    /// record, two fresh states could count as the same run.
    /// </summary>
    public sealed class CRMServiceWrapperState : IServiceData
    {
        public CoreCrmService CrmService = null!;
        public CrmNetwork Network = null!;
        /// <summary>
        /// Null means that the request is unanswered, and an empty array that there are no
        /// definitions. OnContentAnswered relies on this difference.
        /// </summary>
        public CrmPlaceholderDefinition?[]? Definitions;
        public bool HasContentAnswer;
        public bool IsLoaded;
        public bool HasSuccessfullyRequestedContent;
        public bool HasShownLoginDisplayPoint;
        public bool HasShownHomeStageDisplayPoint;
        public string CurrentDisplayPoint = None;
        public TimedTask LoadingTask;
        public TimedTask NextContentUpdateTask;
        public TimedTask PendingActionsRequestTask;
        public int PendingActionsRetryCount;

        public List<HiddenModel> HiddenCrmContentsForLogin { get; } = [];
    }
}
