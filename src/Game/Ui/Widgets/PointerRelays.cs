namespace Pallmere.Game.Ui;

/// <summary>Makes any element clickable, without a style or a sound.</summary>
[ForElement("Box", "Stack", "Row", "Column", "Icon", "Image", "Label")]
[Spare]
public sealed class ClickDetector : Component, IClickHandler
{
    public Action? OnClickAction { get; set; }

    public void OnPointerClick(PointerData pointer) => OnClickAction?.Invoke();

    protected override void OnCreated() => TouchArea.Ensure(SceneObject);
}

/// <summary>Reports clicks on its element, and the release of every press that began there.</summary>
[ForElement("Box", "Stack", "Row", "Column", "Icon", "Image", "Button")]
[Spare]
public sealed class CustomPointerClickHandler : Component, IClickHandler, IPressHandler
{
    public Signal Clicked { get; } = new();

    public Signal Released { get; } = new();

    public void OnPointerClick(PointerData pointer) => Clicked.Raise();

    public void OnPointerDown(PointerData pointer) { }

    public void OnPointerUp(PointerData pointer) => Released.Raise();

    protected override void OnCreated() => TouchArea.Ensure(SceneObject);
}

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
