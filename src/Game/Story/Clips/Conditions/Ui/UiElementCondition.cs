namespace Pallmere.Game.Story;

/// <summary>A condition about one element of a screen, which may appear after the checkpoint was reached.</summary>
public abstract class UiElementCondition(UiReferenceKey reference) : ListeningCondition
{
    protected sealed override void Listen() => Locator.FindOrWait([reference], this, elements => Attach(elements[0]));

    protected abstract void Attach(SceneObject element);
}
