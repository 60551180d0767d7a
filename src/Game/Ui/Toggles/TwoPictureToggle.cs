/*
 * Keeps a graphic active exactly while the toggle is off, for as long as this component is
 * enabled.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows a picture while its toggle is off.</summary>
[Spare]
public sealed class TwoPictureToggle : Component
{
    [UiRef(Own = true)] public Toggle Toggle = null!;
    [UiRef] public Graphic DisabledGraphic = null!;

    public void SwitchPictures(bool isEnabled) => DisabledGraphic.SceneObject.ActiveSelf = !isEnabled;

    protected override void OnEnabled()
    {
        Toggle.Changed.Add(SwitchPictures);
        // Catches up with changes made while it wasn't listening.
        SwitchPictures(Toggle.IsOn);
    }

    protected override void OnDisabled() => Toggle.Changed.Remove(SwitchPictures);
}
