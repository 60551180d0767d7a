namespace Pallmere.Game.Ui;

/// <summary>Sets a parameter of an animator when its element is pressed.</summary>
[Spare]
public sealed class SetAnimatorParameterOnButtonPressed : Component, IPressHandler
{
    [UiRef(Own = true)] public Animator Animator = null!;
    public string Parameter = "";
    public bool ValueToSet;

    public void OnPointerDown(PointerData pointer) => Animator.SetBool(Parameter, ValueToSet);

    public void OnPointerUp(PointerData pointer) { }
}
