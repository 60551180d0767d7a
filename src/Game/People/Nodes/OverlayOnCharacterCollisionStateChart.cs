namespace Pallmere.Game.People;

/// <summary>Shows an overlay, after a delay, while a character is near.</summary>
[Spare]
public sealed class OverlayOnCharacterCollisionStateChart : BaseCharacterColliderStateChart
{
    private int _charactersInRange;
    private bool _overlayVisible;
    private TimedTask _pendingOverlay;

    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    public required GameWorldOverlayService.GameWorldOverlayType OverlayType { get; init; }

    public Vector3 OverlayPosition { get; init; }

    /// <summary>The delay in seconds.</summary>
    public float Delay { get; init; }

    // A character that is still near is reported again when the collider is enabled the next time.
    protected override void OnStateExit()
    {
        _charactersInRange = 0;
        HideOverlay();
    }

    protected override void OnCharacterEnteredRange()
    {
        if (++_charactersInRange == 1)
            _pendingOverlay = TimedTaskService.AddTask(Delay, _ => ShowOverlay());
    }

    protected override void OnCharacterExitedRange()
    {
        if (--_charactersInRange == 0)
            HideOverlay();
    }

    protected override void OnDestroyed() => HideOverlay();

    private void ShowOverlay()
    {
        if (!WorldObject.IsAlive())
        {
            CoreLogger.Warning("Trying to register overlay for destroyed worldobject");
            return;
        }

        GameWorldOverlayService.RegisterOverlay(EntityId, Transform, OverlayType, OverlayPosition, null);
        _overlayVisible = true;
    }

    private void HideOverlay()
    {
        if (!_overlayVisible)
            TimedTaskService.RemoveTask(ref _pendingOverlay);
        else if (GameWorldOverlayService.IsActive)
            GameWorldOverlayService.UnregisterOverlay(EntityId, OverlayType);
        _overlayVisible = false;
    }
}
