namespace Pallmere.Game.People;

/// <summary>Another player's avatar in the world. It waves when it is clicked.</summary>
[Spare]
public sealed class MultiplayerCharacterView : Component
{
    private string _playerName = "";
    private string _greeting = "";
    private int _animationActivity;

    [Install] public IGameWorldOverlayService OverlayService = null!;

    public required PlayerVisualizationView View { get; init; }

    public required ClickableObject ClickableObject { get; init; }

    public Vector3 CalloutOffset { get; init; }

    public void SetView(string playerName, ZonePlayerCustomizationState customization, int animationActivity, string greeting)
    {
        _playerName = playerName;
        _greeting = greeting;
        _animationActivity = animationActivity;
        View.OpenView(customization);
    }

    protected override void OnEnabled() => ClickableObject.RegisterOnClick(OnClick);

    protected override void OnDisabled() => ClickableObject.UnregisterFromClick(OnClick);

    private void OnClick()
    {
        OverlayService.RegisterOverlay(
            EntityId.Invalid, Transform, GameWorldOverlayService.GameWorldOverlayType.DialogCallout, CalloutOffset,
            new DialogCalloutOverlayView.DialogCalloutData(_playerName, _greeting));
        View.TriggerActivity(_animationActivity);
    }
}
