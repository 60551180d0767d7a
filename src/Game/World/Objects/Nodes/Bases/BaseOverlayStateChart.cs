namespace Pallmere.Game.World;

using static GameWorldOverlayService;

/// <summary>A node that shows bubbles over its object.</summary>
public abstract class BaseOverlayStateChart : BaseChoiceStateChart
{
    private Func<IEnumerable<Key>>? _shownGoods;

    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public ITimeProvider TimeService = null!;

    /// <summary>The position of the bubble relative to the object, in world units.</summary>
    public Vector3 OverlayPosition { get; init; }

    public virtual Vector3 OverlayOffset => OverlayPosition;

    protected DateTime Now => TimeService.GetDateTimeNow();

    protected void ShowOverlay(GameWorldOverlayType type, IUiData? data = null) =>
        GameWorldOverlayService.RegisterOverlay(EntityId, Transform, type, OverlayOffset, data);

    protected void HideOverlay(GameWorldOverlayType type) => GameWorldOverlayService.UnregisterOverlay(EntityId, type);

    /// <summary>Returns whether the object has a bubble of any kind.</summary>
    protected bool IsOverlayActive() =>
        GameWorldOverlayService.GetOverlayEntities().Any(entry => !entry.Unregister && entry.Id.EntityId == EntityId);

    /// <summary>Adds a state with a bubble. The bubble is removed however the state is left.</summary>
    protected IStateChartStateEditor StateWithOverlay(
        IStateChartEditor editor, string name, GameWorldOverlayType type, Func<IUiData?>? data = null)
    {
        var state = editor.State(name);
        state.Entry(() => ShowOverlay(type, data?.Invoke()));
        state.Exit(() => HideOverlay(type));
        return state;
    }

    /// <summary>Adds a state with a bubble that shows the goods waiting in the object.</summary>
    protected IStateChartStateEditor StateWithGoods(IStateChartEditor editor, string name, Func<IEnumerable<Key>> goods)
    {
        var state = editor.State(name);
        state.Entry(() => ShowGoods(_shownGoods = goods));
        state.Exit(() => _shownGoods = null);
        state.Exit(() => HideOverlay(GameWorldOverlayType.FinishedProductions));
        return state;
    }

    /// <summary>Updates the goods of the bubble.</summary>
    protected void UpdateOverlay()
    {
        HideOverlay(GameWorldOverlayType.FinishedProductions);
        ShowGoods(_shownGoods);
    }

    protected bool IsLootOfThisBuilding(ZoneLootCollectedEvent message) => message.EntityId == EntityId;

    private void ShowGoods(Func<IEnumerable<Key>>? goods)
    {
        if (goods != null)
        {
            ShowOverlay(GameWorldOverlayType.FinishedProductions,
                new FinishedProductionOverlayItemView.FinishedProductionViewData([.. goods()]));
        }
    }
}
