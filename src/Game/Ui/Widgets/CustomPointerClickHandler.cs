namespace Pallmere.Game.Ui;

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
