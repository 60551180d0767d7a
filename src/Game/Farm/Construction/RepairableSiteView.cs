namespace Pallmere.Game.Farm;

/// <summary>Switches between the props of a broken site, one under repair and one that is ready to be opened.</summary>
public sealed class RepairableSiteView : Component
{
    public required SceneObject ReadyProps { get; init; }

    public required SceneObject RepairProps { get; init; }

    public required SceneObject StateIcon { get; init; }

    public void SetBrokenState() => (ReadyProps.ActiveSelf, RepairProps.ActiveSelf) = (false, false);

    public void SetRepairingState() => (ReadyProps.ActiveSelf, RepairProps.ActiveSelf) = (false, true);

    public void SetInaugurateState() => (ReadyProps.ActiveSelf, RepairProps.ActiveSelf, StateIcon.ActiveSelf) = (true, false, true);

    public void HideStateIcon() => StateIcon.ActiveSelf = false;

    protected override void OnStarted() => HideStateIcon();
}
