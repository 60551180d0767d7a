/*
 * Switches the props of a site on and off. Each of the three state methods sets both groups of
 * props, so the states can follow each other in any order. The icon is separate: it starts hidden,
 * SetInaugurateState shows it, and it stays until HideStateIcon is called.
 */
namespace Pallmere.Game.Farm;

/// <summary>Shows different objects at a site that is broken, under repair, or ready to be opened.</summary>
[Spare]
public sealed class RepairableSiteView : Component
{
    public required SceneObject ReadyProps { get; init; }

    public required SceneObject RepairProps { get; init; }

    public required SceneObject StateIcon { get; init; }

    public void SetBrokenState()
    {
        ReadyProps.ActiveSelf = false;
        RepairProps.ActiveSelf = false;
    }

    public void SetRepairingState()
    {
        ReadyProps.ActiveSelf = false;
        RepairProps.ActiveSelf = true;
    }

    public void SetInaugurateState()
    {
        ReadyProps.ActiveSelf = true;
        RepairProps.ActiveSelf = false;
        StateIcon.ActiveSelf = true;
    }

    public void HideStateIcon() => StateIcon.ActiveSelf = false;

    protected override void OnStarted() => HideStateIcon();
}
