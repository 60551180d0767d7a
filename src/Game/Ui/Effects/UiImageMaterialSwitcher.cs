namespace Pallmere.Game.Ui;

/// <summary>Gives an image another material while this component is enabled. By default, the image becomes grey.</summary>
[ForElement("Icon", "Image")]
[Spare]
public sealed class UiImageMaterialSwitcher : Component
{
    [UiRef(Own = true)] private readonly Image _graphic = null!;
    private ImageMaterial? _existingMaterial;

    public ImageMaterial TargetMaterial { get; set; } = ImageMaterial.Grey;

    protected override void OnCreated() => _existingMaterial = _graphic.Material;

    protected override void OnEnabled() => _graphic.Material = TargetMaterial;

    protected override void OnDisabled() => _graphic.Material = _existingMaterial;
}
