/*
 * Met from the first click on a button in the referenced element, even if the button was inactive
 * when attached.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class ButtonClickedCondition(UiReferenceKey buttonReference) : UiElementCondition(buttonReference)
{
    /// <summary>
    /// Null if none was found.
    /// </summary>
    private Button? _button;

    protected override void Attach(SceneObject element) =>
        (_button = element.GetInChildren<Button>(includeInactive: true))?.Clicked.Add(OnClicked);

    protected override void UninitCondition() => _button?.Clicked.Remove(OnClicked);

    private void OnClicked() => IsDone = true;
}
