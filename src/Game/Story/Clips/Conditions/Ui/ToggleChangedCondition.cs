/*
 * Met from the first change of a toggle in the referenced element, whether it goes on or off;
 * inactive toggles are found too.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class ToggleChangedCondition(UiReferenceKey reference) : UiElementCondition(reference)
{
    private Toggle? _toggle;

    protected override void Attach(SceneObject element) =>
        (_toggle = element.GetInChildren<Toggle>(includeInactive: true))?.Changed.Add(OnChanged);

    protected override void UninitCondition() => _toggle?.Changed.Remove(OnChanged);

    private void OnChanged(bool isOn) => IsDone = true;
}
