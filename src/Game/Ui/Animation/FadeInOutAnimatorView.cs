namespace Pallmere.Game.Ui;

/// <summary>Shows and hides something with one switch of its animator.</summary>
[Spare]
public sealed class FadeInOutAnimatorView : Component
{
    [UiRef(Own = true)] public Animator Animator = null!;
    public string AnimatorParameterName = "";

    public void Open() => Animator.SetBool(AnimatorParameterName, true);

    public void Close() => Animator.SetBool(AnimatorParameterName, false);
}
