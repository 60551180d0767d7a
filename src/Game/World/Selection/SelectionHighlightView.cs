namespace Pallmere.Game.World;

/// <summary>
/// Draws a box over everything selected and another over everything dimmed. The boxes only colour the objects that are marked in the
/// stencil buffer.
/// </summary>
public sealed class SelectionHighlightView : Component
{
    private Camera? _camera;

    [Install] public SelectionMaterialService SelectionMaterialService = null!;

    /// <summary>A cube that is one unit wide and centred on its origin.</summary>
    public required Mesh CubeMesh { get; init; }

    public required Material SelectedMaterial { get; init; }

    public required Material DimmedMaterial { get; init; }

    protected override void OnEnabled()
    {
        _camera = Get<Camera>();
        _camera?.Listen(CameraMoment.BeforeCull, OnBeforeCull);
    }

    protected override void OnDisabled() => _camera?.StopListening(CameraMoment.BeforeCull, OnBeforeCull);

    private void OnBeforeCull(Camera camera)
    {
        if (!SelectionMaterialService.IsActive)
            return;
        DrawVolume(SelectionStyle.Selected, SelectedMaterial);
        DrawVolume(SelectionStyle.Dimmed, DimmedMaterial);
    }

    private void DrawVolume(SelectionStyle style, Material material)
    {
        var bounds = SelectionMaterialService.GetSelectionBounds(style);
        if (bounds.Size.IsZero())
            return;
        WorldRenderer.DrawOnce(CubeMesh, material, Matrix4x4.CreateScale(bounds.Size) * Matrix4x4.CreateTranslation(bounds.Center));
    }
}
