/*
 * Completes as soon as the element it waits for is found.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class UiReferenceExistsCondition(UiReferenceKey reference) : UiElementCondition(reference)
{
    protected override void Attach(SceneObject element) => IsDone = true;
}
