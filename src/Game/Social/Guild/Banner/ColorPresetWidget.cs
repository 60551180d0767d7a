/*
 * Shows one colour as a button whose handler is attached once and runs the callback from the
 * latest Init; ColorPresetGroupWidget switches the border.
 */
namespace Pallmere.Game.Social;

public sealed class ColorPresetWidget : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public Image Shape = null!;
    [UiRef] public SceneObject SelectionBorder = null!;

    private Action? _onClicked;

    public void Init(Color tintColor, Action onClicked)
    {
        Shape.Color = tintColor;
        _onClicked = onClicked;
    }

    protected override void OnCreated() => Button.Clicked.Add(() => _onClicked?.Invoke());
}
