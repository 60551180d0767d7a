/*
 * Keeps one of two objects active, depending on where the drop-down among its parents opens. The
 * direction is read at the start and again each time Opened is raised, so a change between those
 * moments shows only at the next opening.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows in which direction the list of a drop-down has opened.</summary>
[Spare]
public sealed class DropdownDirectionHandler : Component
{
    [UiRef] public SceneObject UpwardsDirectionTarget = null!;
    [UiRef] public SceneObject DownwardsDirectionTarget = null!;

    private Dropdown Dropdown => field ??= SceneObject.GetInParents<Dropdown>()!;

    public void UpdateTargets()
    {
        DownwardsDirectionTarget.ActiveSelf = !Dropdown.OpensUpwards;
        UpwardsDirectionTarget.ActiveSelf = Dropdown.OpensUpwards;
    }

    protected override void OnCreated() => Dropdown.Opened.Add(UpdateTargets);

    protected override void OnStarted() => UpdateTargets();
}
