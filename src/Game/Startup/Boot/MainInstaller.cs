namespace Pallmere.Game.Startup;

/// <summary>
/// All services of the game, one line each, by area. A service with settings is <c>null!</c> here: its area's content makes it.
/// </summary>
public sealed class MainInstaller : AssetInstaller
{
    // Shared
    [BindInterface(typeof(IAssetService))] public AssetService AssetService = new();
    [BindInterface(typeof(IAudioService))] public AudioService AudioService = null!;
    [BindInterface(typeof(ICoroutineService))] public CoroutineService CoroutineService = new();
    [BindInterface(typeof(IFilePersistenceService))] public FilePersistenceService FilePersistenceService = new();
    [BindInterface(typeof(ILocalPersistenceService))] public LocalPersistenceService LocalPersistenceService = new();
    [BindInterface(typeof(IMessageHubService))] public MessageHub MessageHub = new();
    [BindInterface(typeof(ITickProvider))] public TickProvider TickProvider = new();
    [BindInterface(typeof(ITickProviderTickable))] public TickProvider TickProviderTickable => TickProvider;

    // Startup
    [BindInterface(typeof(IGameStateMachine))] public GameStateMachine GameStateMachine = new();

    // Server
    [BindInterface(typeof(INetworkConfig))] public NetworkConfig NetworkConfig = new();
    [BindInterface(typeof(IInfoService))] public IInfoService ZoneInfoService = Unbuilt.Get<IInfoService>();

    // Ui
    [BindInterface(typeof(IFallbackFontLoaderService))] public FallbackFontLoaderService FallbackFontLoaderService = null!;
    [BindInterface(typeof(ILocalizationServiceWrapper))] public LocalizationServiceWrapper LocalizationServiceWrapper = new();
    [BindInterface(typeof(IUiRebuildService))] public UiRebuildService UiRebuildService = new();
    [BindInterface(typeof(IUiReferenceService))] public UiReferenceService UiReferenceService = new();
    [BindInterface(typeof(IUiServiceWrapper))] public UiServiceWrapper UiServiceWrapper = new();
    public InputConfigConfiguredAsset InputConfig = new();
    public ScreenSounds ScreenSounds = null!;

    // Hud

    // World
    [BindInterface(typeof(IGameWorldReferenceService))] public GameWorldReferenceService GameWorldReferenceService = new();
    [BindInterface(typeof(IGameWorldRenderTextureService))] public GameWorldRenderTextureService GameWorldRenderTextureService = new();
    [BindInterface(typeof(IRayCastService))] public RayCastService RayCastService = null!;
    [BindInterface(typeof(ISelectionMaterialService))] public SelectionMaterialService SelectionMaterialService = null!;
    [BindInterface(typeof(IWorldObjectHighlightService))] public WorldObjectHighlightService WorldObjectHighlightService = new();
    [BindInterface(typeof(IWorldObjectSelectionService))] public WorldObjectSelectionService WorldObjectSelectionService = new();

    // Farm

    // Goods

    // Player

    // Story
    [BindInterface(typeof(ICinematicService))] public ICinematicService CinematicService = Unbuilt.Get<ICinematicService>();
    [BindInterface(typeof(IInputRestrictionService))] public IInputRestrictionService InputRestrictionService = Unbuilt.Get<IInputRestrictionService>();

    // People

    // MergeBoard

    // Events

    // Shop

    // Social

    // Diagnostics

}
