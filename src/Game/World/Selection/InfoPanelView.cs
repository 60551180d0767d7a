/*
 * Opens and closes an info panel in response to messages that arrive while the view is open. Open
 * replaces the current panel and remembers its entity and panel type. Closing a panel keeps the
 * entity, which lets OnCinematicFinished show it again; only Forget, or an entity that has no
 * location any more, clears it.
 */
namespace Pallmere.Game.World;

/// <summary>Shows at most one small panel about a thing in the world, and shows it again after a cinematic.</summary>
public sealed class InfoPanelView : GameUiView
{
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ICinematicService CinematicService = null!;

    public UiViewType CollectableInfoPanel = null!;
    public UiViewType AnimalGiftCounterInfoPanel = null!;

    private UiViewType? _currentInfoPanelViewType;
    /// <summary>
    /// Stays set while the panel is closed for a cinematic. An invalid value means that there is
    /// nothing to show again.
    /// </summary>
    private EntityId _currentEntity;

    protected override void OnLoaded()
    {
        StateChartExtension.CoroutineService.StartCoroutine(UiService.PreloadUi(CollectableInfoPanel));
        StateChartExtension.CoroutineService.StartCoroutine(UiService.PreloadUi(AnimalGiftCounterInfoPanel));
    }

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<ShowInfoPanelEvent>(show => OpenInfoPanelForEntity(show.EntityId), this);
        MessageHub.Subscribe<CloseInfoPanelEvent>(close => Forget(close.EntityId), this);
        MessageHub.Subscribe<WorldObjectDeselectedEvent>(deselected => Forget(deselected.EntityId), this);
        MessageHub.Subscribe<ZoneAnimalCollectedEvent>(collected => Open(collected.Animal, AnimalGiftCounterInfoPanel), this);
        MessageHub.Subscribe<CinematicStartedEvent>(OnCinematicStarted, this);
        MessageHub.Subscribe<ZoneCinematicFinishedEvent>(OnCinematicFinished, this);
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(_ => CloseInfoPanelView(), this);
        MessageHub.Subscribe<LowEnergyOfferPopupOpenedEvent>(_ => CloseInfoPanelView(), this);
    }

    // The panel is closed here because the view no longer receives the message that would close it.
    protected override void OnClosingView() => CloseInfoPanelView();

    /// <summary>
    /// Chooses by archetype whether an entity has a panel; for energy constructions the current
    /// construction step decides. An entity without one leaves an open panel untouched.
    /// </summary>
    private void OpenInfoPanelForEntity(EntityId entity)
    {
        var hasPanel = ZoneKeyLookUp.GetArchetype(InfoService.Stage.ZoneType.Get(entity)) switch
        {
            ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType => true,
            ZoneArchetype.EnergyConstructionType =>
                InfoService.Stage.Construction.GetCurrentConstructionStepConfig(entity, out _).ShowResourceInfoPanel,
            _ => false,
        };
        if (hasPanel)
            Open(entity, CollectableInfoPanel);
    }

    private void Open(EntityId entity, UiViewType panel)
    {
        // Must come before the fields change, since closing relies on the old panel type.
        CloseInfoPanelView();
        _currentEntity = entity;
        _currentInfoPanelViewType = panel;
        UiService.OpenUi(panel, new EntityViewData(entity));
    }

    private void Forget(EntityId entity)
    {
        // A message about another entity is ignored. If B's panel has replaced A's, a late
        // deselection of A doesn't close it.
        if (entity != _currentEntity)
            return;
        // Clearing the entity keeps a later cinematic from bringing the panel back.
        _currentEntity = EntityId.Invalid;
        CloseInfoPanelView();
    }

    /// <summary>
    /// Leaves the entity alone; a caller that wants it forgotten has to clear it as well.
    /// </summary>
    private void CloseInfoPanelView()
    {
        if (_currentInfoPanelViewType != null)
            UiService.CloseUi(_currentInfoPanelViewType);
    }

    private void OnCinematicStarted(CinematicStartedEvent started)
    {
        // In-game cinematics leave the panel open.
        if (!CinematicService.IsInGameCinematic())
            CloseInfoPanelView();
    }

    private void OnCinematicFinished(ZoneCinematicFinishedEvent finished)
    {
        // With another cinematic pending the panel stays closed, and the entity is kept for the
        // end of that one.
        if (!_currentEntity.IsValid || CinematicService.HasPendingCinematic())
            return;
        // The entity may have lost its location during the cinematic, for instance by being
        // removed, and is then forgotten.
        if (InfoService.Stage.Location.HasLocation(_currentEntity))
            OpenInfoPanelForEntity(_currentEntity);
        else
            _currentEntity = EntityId.Invalid;
    }
}
