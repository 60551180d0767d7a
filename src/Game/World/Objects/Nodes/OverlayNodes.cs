namespace Pallmere.Game.World;

using static GameWorldOverlayService;

/// <summary>Gives the position of a cost bubble relative to its object.</summary>
public interface IOverlayOffset
{
    Vector3 OverlayOffset { get; }
}

public readonly record struct ShowInfoPanelEvent(EntityId EntityId) : IMessage;

public readonly record struct CloseInfoPanelEvent(EntityId EntityId) : IMessage;

/// <summary>A node that shows bubbles over its object.</summary>
public abstract class BaseOverlayStateChart : BaseChoiceStateChart
{
    private Func<IEnumerable<Key>>? _shownGoods;

    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public ITickProvider TickProvider = null!;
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

    /// <summary>
    /// Updates the goods of the bubble. One that is removed and added in the same frame would keep its old goods, so it is removed until
    /// the screen has noticed.
    /// </summary>
    protected void UpdateOverlay()
    {
        HideOverlay(GameWorldOverlayType.FinishedProductions);
        TickProvider.TriggerDelayed(() => TickProvider.TriggerDelayed(() => ShowGoods(_shownGoods)));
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

public abstract class BaseShowOverlayStateChart : BaseOverlayStateChart
{
    public required GameWorldOverlayType OverlayType { get; init; }
}

/// <summary>Shows a bubble while its child runs.</summary>
public sealed class ShowOverlayWithChildStateChart : BaseShowOverlayStateChart
{
    public required BaseStateChart WhileOverlayShown { get; init; }

    public IUiData? Data { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) =>
        init.Transition().Target(StateWithOverlay(editor, "Start", OverlayType, () => Data).NestWithResult(WhileOverlayShown, success, fail));
}

/// <summary>Shows a bubble while its child runs, and succeeds when the object is deselected.</summary>
[Spare]
public sealed class ShowOverlayStateChart : BaseShowOverlayStateChart
{
    public required BaseStateChart OverlayDisplayedStateChart { get; init; }

    public bool LeaveOnDeselect { get; init; } = true;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var start = StateWithOverlay(editor, "Start", OverlayType).NestWithResult(OverlayDisplayedStateChart, success, fail);
        init.Transition().Target(start);
        start.EventDelayed<WorldObjectDeselectedEvent>(message => LeaveOnDeselect && message.EntityId == EntityId).Target(success);
    }
}

/// <summary>When its child ends, removes a bubble that another part of the game has put over the object.</summary>
[Spare]
public sealed class RegisterOverviewModeTooltip : BaseShowOverlayStateChart
{
    public required BaseStateChart ChildState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var active = editor.State("OverlayActive").NestWithResult(ChildState, success, fail);
        init.Transition().Target(active);
        active.Exit(() => HideOverlay(OverlayType));
    }
}

[Spare]
public sealed class ShowInfoPanelStateChart : BaseStateChart
{
    public required BaseStateChart NestedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var shown = editor.State("ShowInfoPanelState").NestWithResult(NestedStateChart, success, fail);
        init.Transition().Target(shown);
        shown.Entry(() => MessageHub.Publish(new ShowInfoPanelEvent(EntityId)));
        shown.Exit(() => MessageHub.Publish(new CloseInfoPanelEvent(EntityId)));
    }
}

/// <summary>Shows a small model at the object while its child runs. The model is kept for the next run.</summary>
[Spare]
public sealed class ShowIconStateChart : BaseStateChart
{
    private SceneObject? _iconGameObject;

    [Install] public IAssetService AssetService = null!;

    public required BaseStateChart IconDisplayedStateChart { get; init; }

    public required AssetReference AssetReference { get; init; }

    public Vector3 IconPosition { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var loading = editor.State("Loading");
        var shown = editor.State("ShowIconState").NestWithResult(IconDisplayedStateChart, success, fail);
        init.Transition().Target(loading);
        loading.Do(LoadIcon);
        loading.Transition().Target(shown);
        shown.Entry(() => _iconGameObject?.ActiveSelf = true);
    }

    protected override void OnCleanupNestingLevel(bool isTerminating) => _iconGameObject?.ActiveSelf = false;

    private void LoadIcon(IStateChartDoActivity activity)
    {
        if (_iconGameObject == null)
            AssetService.LoadAssetReference<Template>(AssetReference, OnIconLoaded, activity);
        else
            activity.Complete();
    }

    private void OnIconLoaded(Template? template)
    {
        if (!this.IsAlive() || template == null || _iconGameObject != null)
            return;
        _iconGameObject = template.Instantiate(SceneObject);
        var icon = _iconGameObject.Transform;
        icon.LocalPosition = IconPosition;
        icon.LocalRotation = Quaternion.Identity;
        icon.LocalScale = Vector3.One;
        _iconGameObject.Get<ItemWarningIconView>()?.InitZoneType(WorldObject.ZoneType);
        // The node may have been left while the model was loading.
        _iconGameObject.ActiveSelf = IsActive;
    }
}
