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
