/*
 * Keeps a button's picture in step with its state, as long as the state is changed through
 * SetInteractive.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows different pictures on a button, depending on whether it can be pressed.</summary>
[Spare]
public sealed class InactiveButtonSwitchBackground : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public Image ButtonBackground = null!;
    public Sprite? ActiveBackground;
    public Sprite? InactiveBackground;

    public Signal Clicked { get => Button.Clicked; set => Button.Clicked = value; }

    /// <summary>
    /// Setting Button.Interactable directly leaves the picture unchanged until this component is
    /// enabled again, when OnEnabled reads the state.
    /// </summary>
    public void SetInteractive(bool value)
    {
        Button.Interactable = value;
        ButtonBackground.Sprite = value ? ActiveBackground : InactiveBackground;
    }

    protected override void OnEnabled() => SetInteractive(Button.Interactable);
}
