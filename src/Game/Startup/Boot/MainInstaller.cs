/*
 * Keeps the shared service objects and hands them out in two ways: by interface, through the
 * BindInterface attributes, and directly, through the members that CompositionRoot reads while it
 * starts the game. Fields with an initializer are filled as soon as the installer is constructed,
 * but the services in them get their own dependencies later, when CompositionRoot calls
 * FillDependenciesMapping and then RecursivelyInstallDependencies. A constructor of a service
 * therefore can't use its Install fields yet. The order of the lines here doesn't set the order of
 * starting; CompositionRoot does that.
 */
namespace Pallmere.Game.Startup;

/// <summary>
/// All services of the game by area, one line each. A service with settings is <c>null!</c> here, because the content of its area creates
/// it.
/// </summary>
public sealed class MainInstaller : AssetInstaller
{
    // Shared
    [BindInterface(typeof(IAssetService))] public AssetService AssetService = new();
    /// <summary>
    /// Has to be filled before CompositionRoot reaches StartSound, which starts it and then gives
    /// it the object with the audio listener as its root.
    /// </summary>
    [BindInterface(typeof(IAudioService))] public AudioService AudioService = null!;
    /// <summary>
    /// Started early, before the dependencies are installed, and given the routine provider of
    /// CompositionRoot straight after. On shutdown it is the last of the services to be stopped.
    /// </summary>
    [BindInterface(typeof(ICoroutineService))] public CoroutineService CoroutineService = new();
    [BindInterface(typeof(IFilePersistenceService))] public FilePersistenceService FilePersistenceService = new();
    /// <summary>
    /// Started before the feature flags, the events and the consent management.
    /// </summary>
    [BindInterface(typeof(ILocalPersistenceService))] public LocalPersistenceService LocalPersistenceService = new();
    /// <summary>
    /// CompositionRoot starts it and passes this very object to the tracking, the state charts and
    /// ApplicationLifecycle before the dependencies are installed. Replacing it later would split
    /// publishers and listeners between two hubs.
    /// </summary>
    [BindInterface(typeof(IMessageHubService))] public MessageHub MessageHub = new();
    /// <summary>
    /// ApplicationLifecycle drives this object once per frame for each of its four phases, and the
    /// state charts receive the same one.
    /// </summary>
    [BindInterface(typeof(ITickProvider))] public TickProvider TickProvider = new();
    /// <summary>
    /// A second interface for the same object, which is why this is a property that returns the
    /// field. With an instance of its own, ticks sent through one interface wouldn't reach the
    /// listeners of the other.
    /// </summary>
    [BindInterface(typeof(ITickProviderTickable))] public TickProvider TickProviderTickable => TickProvider;

    // Startup
    [BindInterface(typeof(IGameStateMachine))] public GameStateMachine GameStateMachine = new();
    /// <summary>
    /// Bound as ITimeProvider, unlike most lines here, where the interface has the name of the
    /// class. The tracking receives this object in StartHub, some frames before StartGameServices
    /// starts it.
    /// </summary>
    [BindInterface(typeof(ITimeProvider))] public TimeService TimeService = new();
    /// <summary>
    /// Started directly after the TimeService.
    /// </summary>
    [BindInterface(typeof(ITimedTaskService))] public TimedTaskService TimedTaskService = new();
    [BindInterface(typeof(IFeatureFlagService))] public FeatureFlagService FeatureFlagService = new();
    /// <summary>
    /// The empty container stands in until LoadViewGameDesign replaces it, which is why this has a
    /// setter and the type of the interface. The replacement happens before
    /// FillDependenciesMapping; a later one would have to reach classes that were already given the
    /// old object.
    /// </summary>
    [BindInterface(typeof(IViewGameDesignData))]
    public IViewGameDesignData ViewGameDesignData { get; set; } = new ViewGameDesignDataContainer();

    // Server
    [BindInterface(typeof(INetworkConfig))] public NetworkConfig NetworkConfig = null!;
    /// <summary>
    /// The field has another name than its class and interface: classes ask for IInfoService and
    /// read the player's data from it, as FriendReferralView and AffrontService do.
    /// </summary>
    [BindInterface(typeof(IInfoService))] public InfoService ZoneInfoService = new();
    /// <summary>
    /// CompositionRoot doesn't start this service, but stops it on shutdown if something else has
    /// started it.
    /// </summary>
    [BindInterface(typeof(IStompSocketService))] public StompSocketService StompSocketService = new();
    [BindInterface(typeof(IMultiplayerDataChangedService))] public MultiplayerDataChangedService MultiplayerDataChangedService = new();
    [BindInterface(typeof(IPallmereSocketPushService))] public PallmereSocketPushService PallmereSocketPushService = new();
    /// <summary>
    /// Carries the reports of AffrontService, which passes one callback for success and one for an
    /// error code.
    /// </summary>
    [BindInterface(typeof(IServerRequestService))] public ServerRequestService ServerRequestService = new();
    [BindInterface(typeof(IJsonSerializer))] public JsonSerializerService JsonSerializerService = new();
    [BindInterface(typeof(IZoneSimulationService))] public ZoneSimulationService ZoneSimulationService = new();
    [BindInterface(typeof(IZoneActionQueueService))] public ZoneActionQueueService ZoneActionQueueService = new();
    [BindInterface(typeof(IZoneActionFilePersistenceService))]
    public ZoneActionFilePersistenceService ZoneActionFilePersistenceService = new();
    [BindInterface(typeof(INetworkService))] public NetworkService NetworkService = new();
    [BindInterface(typeof(INetworkInfoService))] public NetworkInfoService NetworkInfoService = new();
    [BindInterface(typeof(INetworkStateMachine))] public NetworkStateMachine NetworkStateMachine = null!;
    [BindInterface(typeof(IGameDesignProviderService))] public GameDesignProviderService GameDesignProviderService = new();
    [BindInterface(typeof(ILocalizationProviderService))] public LocalizationProviderService LocalizationProviderService = new();

    // Ui
    [BindInterface(typeof(IFallbackFontLoaderService))] public FallbackFontLoaderService FallbackFontLoaderService = null!;
    /// <summary>
    /// Started after the fallback fonts. LocalizationMeshText is enabled once this has started.
    /// </summary>
    [BindInterface(typeof(ILocalizationServiceWrapper))] public LocalizationServiceWrapper LocalizationServiceWrapper = new();
    [BindInterface(typeof(IUiRebuildService))] public UiRebuildService UiRebuildService = new();
    [BindInterface(typeof(IUiReferenceService))] public UiReferenceService UiReferenceService = new();
    /// <summary>
    /// ContextMenuView opens the report view through this service. It is started with the other
    /// game services, before the chart, so the states of the chart can already open views.
    /// </summary>
    [BindInterface(typeof(IUiServiceWrapper))] public UiServiceWrapper UiServiceWrapper = new();
    /// <summary>
    /// Has no BindInterface, so it isn't offered under an interface; code that needs it goes
    /// through this field. The same holds for the other members here without the attribute.
    /// </summary>
    public InputConfigConfiguredAsset InputConfig = new();
    public MobileStorePageHandler MobileStorePageHandler = new();
    public ScreenSounds ScreenSounds = null!;
    [BindInterface(typeof(ITooltipService))] public TooltipService TooltipService = new();
    [BindInterface(typeof(IPallmereTooltipService))] public PallmereTooltipService PallmereTooltipService = null!;
    [BindInterface(typeof(IGameWorldOverlayService))] public GameWorldOverlayService GameWorldOverlayService = new();
    public GameWorldOverlayGroups OverlayGroups = new();
    /// <summary>
    /// AffrontService uses it to tell the player that a report has failed, so it must be filled
    /// before such an answer can arrive.
    /// </summary>
    [BindInterface(typeof(ISystemPopupService))] public SystemPopupService SystemPopupService = null!;
    [BindInterface(typeof(ILoadingScreenService))] public LoadingScreenService LoadingScreenService = null!;

    // Hud
    [BindInterface(typeof(IMainHudService))] public MainHudService MainHudService = null!;
    [BindInterface(typeof(IInterruptionService))] public InterruptionService InterruptionService = new();
    public HudDock HudDock = new();
    /// <summary>
    /// Created at the first access and then kept, because a field initializer can't refer to the
    /// installer itself. Later accesses return the same object.
    /// </summary>
    public HudWires HudWires => field ??= new HudWires(this);
    [BindInterface(typeof(INotificationService))] public NotificationService NotificationService = new();
    [BindInterface(typeof(ICurrencyBarHudService))] public CurrencyBarHudService CurrencyBarHudService = null!;

    // World
    [BindInterface(typeof(IChestEncounterService))] public ChestEncounterService ChestEncounterService = null!;
    [BindInterface(typeof(IGameWorldReferenceService))] public GameWorldReferenceService GameWorldReferenceService = new();
    [BindInterface(typeof(IGameWorldRenderTextureService))] public GameWorldRenderTextureService GameWorldRenderTextureService = null!;
    [BindInterface(typeof(IRayCastService))] public RayCastService RayCastService = null!;
    /// <summary>
    /// Created at the first access, because an initializer can't read another field of the same
    /// object. It takes the HudDock of that moment, so a HudDock set afterwards wouldn't reach it.
    /// </summary>
    [BindInterface(typeof(IPlainSight))] public PlainSight PlainSight => field ??= new PlainSight { Hud = HudDock };
    [BindInterface(typeof(ISelectionMaterialService))] public SelectionMaterialService SelectionMaterialService = null!;
    [BindInterface(typeof(IWorldObjectHighlightService))] public WorldObjectHighlightService WorldObjectHighlightService = new();
    [BindInterface(typeof(IWorldObjectSelectionService))] public WorldObjectSelectionService WorldObjectSelectionService = new();
    [BindInterface(typeof(IWorldAssetService))] public WorldAssetService WorldAssetService = null!;
    [BindInterface(typeof(IStageLoadingService))] public StageLoadingService StageLoadingService = null!;
    [BindInterface(typeof(IStagePrefabsService))] public StagePrefabsService StagePrefabsService = new();
    [BindInterface(typeof(INavMeshBuilderService))] public NavMeshBuilderService NavMeshBuilderService = new();
    [BindInterface(typeof(ISplatmapPatchService))] public SplatmapPatchService SplatmapPatchService = new();
    [BindInterface(typeof(IMicroVegetationService))] public MicroVegetationService MicroVegetationService = new();
    [BindInterface(typeof(IFogService))] public FogService FogService = new();
    [BindInterface(typeof(IWeatherEffectsService))] public WeatherEffectsService WeatherEffectsService = null!;
    [BindInterface(typeof(IVisualEffectService))] public VisualEffectService VisualEffectService = new();
    /// <summary>
    /// StartAssets passes this object to the AssetService some frames before StartGameServices
    /// starts it. It has to be the same object at both times, so it must be filled when the
    /// installer has loaded and not be replaced in between.
    /// </summary>
    [BindInterface(typeof(ITextureGenerationService))] public TextureGenerationService TextureGenerationService = null!;

    // Farm
    public CropFarmingState CropFarmingState = null!;
    [BindInterface(typeof(IProcessService))] public ProcessService ProcessService = new();
    [BindInterface(typeof(IProcessFinishNotifier))] public ProcessFinishNotifier ProcessFinishNotifier = new();

    // Goods
    [BindInterface(typeof(IItemDeductionService))] public ItemDeductionService ItemDeductionService = null!;
    [BindInterface(typeof(IRewardViewFactoryService))] public RewardViewFactoryService RewardViewFactoryService = null!;
    [BindInterface(typeof(IEnergyBubbleService))] public EnergyBubbleService EnergyBubbleService = new();
    /// <summary>
    /// The first of three objects of one class. This one keeps the class's own EnergyZoneType, and
    /// the next two set another; the interface decides which of the three a class receives.
    /// </summary>
    [BindInterface(typeof(IEnergyViewService))] public EnergyViewService EnergyViewService = new();
    /// <summary>
    /// Shares its code with the EnergyViewService above but has its own state and key. It needs its
    /// own interface, because IEnergyViewService already stands for the first object.
    /// </summary>
    [BindInterface(typeof(IMergeTwoEnergyViewService))]
    public EnergyViewService MergeTwoEnergyViewService = new() { EnergyZoneType = Key.MergeTwoEnergy };
    /// <summary>
    /// The third object of the class, for the key RiftEnergy. Another kind of energy would follow
    /// the same pattern: an interface, a field and a key.
    /// </summary>
    [BindInterface(typeof(IRiftEnergyViewService))]
    public EnergyViewService RiftEnergyViewService = new() { EnergyZoneType = Key.RiftEnergy };

    // Player
    public NewBuildingReveal NewBuildingReveal = null!;
    [BindInterface(typeof(IUrlConfig))] public UrlConfig UrlConfig = new();
    [BindInterface(typeof(ISettingsService))] public SettingsService SettingsService = new();
    /// <summary>
    /// FriendReferralView hands it the invitation link together with the localized text.
    /// </summary>
    [BindInterface(typeof(IDeviceShareService))] public DeviceShareService DeviceShareService = new();
    [BindInterface(typeof(IRatingAppService))] public RatingAppService RatingAppService = new();
    /// <summary>
    /// The one implementation named here is the desktop one; users see just IStoreReview, so
    /// another class can take its place by changing this line.
    /// </summary>
    [BindInterface(typeof(IStoreReview))] public DesktopStoreReview StoreReview = new();
    [BindInterface(typeof(ITimedReminderService))] public TimedReminderService TimedReminderService = new();
    [BindInterface(typeof(IAnnouncementIconService))] public AnnouncementIconService AnnouncementIconService = null!;
    public PasswordConfig PasswordConfig = null!;
    [BindInterface(typeof(IDeviceNotificationService))] public DeviceNotificationService DeviceNotificationService = new();
    [BindInterface(typeof(IGameEventsNotificationService))] public GameEventsNotificationService GameEventsNotificationService = new();
    [BindInterface(typeof(IAccountService))] public AccountService AccountService = new();

    // Story
    [BindInterface(typeof(IStoryProgress))] public StoryProgress StoryProgress = null!;
    [BindInterface(typeof(ICinematicService))] public CinematicService CinematicService = new();
    /// <summary>
    /// Besides the classes that ask for the interface, the CustomInputModule gets this object, in
    /// StartGameServices, before it becomes the current pointer module.
    /// </summary>
    [BindInterface(typeof(IInputRestrictionService))] public InputRestrictionService InputRestrictionService = new();
    [BindInterface(typeof(IVisualProgressionUpgradeService))]
    public VisualProgressionUpgradeService VisualProgressionUpgradeService = new();
    [BindInterface(typeof(IDialogService))] public DialogService DialogService = null!;
    [BindInterface(typeof(INpcDialogService))] public NpcDialogService NpcDialogService = new();
    [BindInterface(typeof(ICinematicCompanionService))] public CinematicCompanionService CinematicCompanionService = new();
    [BindInterface(typeof(IDeepLinkGuidanceService))] public DeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [BindInterface(typeof(IUIHighlightService))] public UIHighlightService UIHighlightService = null!;
    [BindInterface(typeof(IHintService))] public HintService HintService = null!;

    // People
    [BindInterface(typeof(ICharacterLocationService))] public CharacterLocationService CharacterLocationService = new();
    /// <summary>
    /// The option is set while the object is created, so it already holds when StartGameServices
    /// starts the service.
    /// </summary>
    [BindInterface(typeof(ICharacterLookAtService))]
    public CharacterLookAtService CharacterLookAtService = new() { PlayerLooksAtSelectedObjects = true };
    [BindInterface(typeof(IAiAgentUpdateService))] public AiAgentUpdateService AiAgentUpdateService = new();
    [BindInterface(typeof(IAdventureNpcService))] public AdventureNpcService AdventureNpcService = new();
    [BindInterface(typeof(IInteractionQueueService))] public InteractionQueueService InteractionQueueService = new();
    public ScreenFigures ScreenFigures = null!;

    // MergeBoard
    [BindInterface(typeof(IMergeTwoPopupService))] public MergeTwoPopupService MergeTwoPopupService = null!;
    [BindInterface(typeof(IDailyChallengeService))] public DailyChallengeService DailyChallengeService = new();
    public MergeAlbum MergeAlbum = null!;

    // Events
    [BindInterface(typeof(IEventService))] public EventService EventService = new();
    [BindInterface(typeof(IEventCalendar))] public EventCalendar EventCalendar = new();
    [BindInterface(typeof(IEventContainerLoader))] public EventContainerLoader EventContainerLoader = new();
    [BindInterface(typeof(ISeasonalEventService))] public SeasonalEventService SeasonalEventService = new();
    [BindInterface(typeof(IEventRankingService))] public EventRankingService EventRankingService = new();
    [BindInterface(typeof(IChestEventService))] public ChestEventService ChestEventService = null!;
    /// <summary>
    /// The field has the type of the interface, so code that goes through the installer sees no
    /// more than the interface offers, and the class can be exchanged here alone.
    /// </summary>
    [BindInterface(typeof(ITimedStageEventService))]
    public ITimedStageEventService TimedStageEventService = new TimedStageEventService();
    [BindInterface(typeof(IGoldenPassEventService))] public GoldenPassEventService GoldenPassEventService = new();
    [BindInterface(typeof(IMazeEventService))] public MazeEventService MazeEventService = new();
    [BindInterface(typeof(ITileEventService))] public TileEventService TileEventService = null!;
    [BindInterface(typeof(ITileEventOverlayService))] public TileEventOverlayService TileEventOverlayService = new();
    [BindInterface(typeof(IMarketChallengeService))]
    public IMarketChallengeService MarketChallengeService = new MarketChallengeService();
    /// <summary>
    /// The shop's view is given by its type name. The nameof follows a renaming of the class, but
    /// whatever else registers the view under that name has to change with it.
    /// </summary>
    [BindInterface(typeof(IMultiStageEventService))]
    public IMultiStageEventService MultiStageEventService =
        new MultiStageEventService { CashShopView = UiViewTypes.Get(nameof(CashShopView)) };
    [BindInterface(typeof(IEventMerchantCategoryOfferService))]
    public EventMerchantCategoryOfferService EventMerchantCategoryOfferService = new();
    [BindInterface(typeof(IEventMerchantSpotlightOfferService))]
    public EventMerchantSpotlightOfferService EventMerchantSpotlightOfferService = new();
    [BindInterface(typeof(IRiftsService))] public RiftsService RiftsService = new();

    // Shop
    [BindInterface(typeof(IShopServiceWrapper))] public ShopServiceWrapper ShopServiceWrapper = null!;
    [BindInterface(typeof(ITestStore))] public TestStore TestStore = null!;
    [BindInterface(typeof(IShopZoneService))] public ShopZoneService ShopZoneService = new();
    [BindInterface(typeof(IShopOfferSyncService))] public ShopOfferSyncService ShopOfferSyncService = new();
    [BindInterface(typeof(IShopSalePopupService))] public ShopSalePopupService ShopSalePopupService = null!;
    [BindInterface(typeof(IRealTimeShopOfferService))] public RealTimeShopOfferService RealTimeShopOfferService = null!;
    [BindInterface(typeof(ICRMServiceWrapper))] public CRMServiceWrapper CRMServiceWrapper = null!;
    [BindInterface(typeof(IVideoAdsMediatorService))] public VideoAdsMediatorService VideoAdsMediatorService = null!;
    [BindInterface(typeof(IVideoAdsService))] public VideoAdsService VideoAdsService = null!;
    [BindInterface(typeof(IVideoAdChestService))] public VideoAdChestService VideoAdChestService = new();
    /// <summary>
    /// Typed as the interface and without a class named here, so whatever fills it chooses the
    /// implementation.
    /// </summary>
    [BindInterface(typeof(IAdMediation))] public IAdMediation AdMediation = null!;
    public FilmReel FilmReel = null!;

    // Social
    [BindInterface(typeof(IAffrontService))] public AffrontService AffrontService = new();
    [BindInterface(typeof(IChatServiceWrapper))] public ChatServiceWrapper ChatServiceWrapper = new();
    [BindInterface(typeof(IGuildChatService))] public GuildChatService GuildChatService = new();
    [BindInterface(typeof(IGuildMembershipService))] public GuildMembershipService GuildMembershipService = new();
    public GuildBannerConfig GuildBannerConfig = null!;
    public GuildRankingConfig GuildRankingConfig = null!;

    // Diagnostics
    [BindInterface(typeof(ITrackingService))] public TrackingService TrackingService = null!;
    [BindInterface(typeof(IClientTrackingService))] public ClientTrackingService ClientTrackingService = new();
    [BindInterface(typeof(IAppTrackingTransparencyService))] public AppTrackingTransparencyService AppTrackingTransparencyService = new();
    /// <summary>
    /// The first service that CompositionRoot stops on shutdown, if it is active. The startup there
    /// doesn't start it.
    /// </summary>
    [BindInterface(typeof(IAnrWatchService))] public AnrWatchService AnrWatchService = new();
    [BindInterface(typeof(IConsentPlatform))] public ConsentPlatform ConsentPlatform = new();
    /// <summary>
    /// Started after the events and before the texture generation, and so before the chart runs.
    /// </summary>
    [BindInterface(typeof(IConsentManagementService))] public ConsentManagementService ConsentManagementService = new();
    [BindInterface(typeof(IPerformanceTuningService))] public PerformanceTuningService PerformanceTuningService = null!;
    [BindInterface(typeof(ICrashtrackingLogService))] public CrashtrackingLogService CrashtrackingLogService = new();
    /// <summary>
    /// The first of the game services to be started, ahead of the time, the user interface and the
    /// events.
    /// </summary>
    [BindInterface(typeof(INetworkErrorLogCrashtrackingService))]
    public NetworkErrorLogCrashtrackingService NetworkErrorLogCrashtrackingService = new();
    [BindInterface(typeof(IDeviceInfoServiceWrapper))] public DeviceInfoServiceWrapper DeviceInfoServiceWrapper = new();

}
