namespace Pallmere.Game.Farm;

/// <summary>
/// Four arrows around the selected object. While they are visible they are its children, so they turn with it and are destroyed with it.
/// </summary>
internal sealed class SelectionArrows
{
    private const float Gap = 1;
    private const float Scale = 2;

    /// <summary>The side of each arrow and its rotation.</summary>
    private static readonly (Vector2 Side, float Turn)[] Sides = [(new(0, 1), 180), (new(1, 0), 270), (new(0, -1), 0), (new(-1, 0), 90)];

    private readonly SceneObject[] _arrows;

    public SelectionArrows(Template arrow)
    {
        _arrows = [.. Sides.Select(_ => arrow.Instantiate())];
        Hide();
    }

    /// <param name="size">The size of the footprint in world units.</param>
    public void Show(SceneObject subject, Vector2 size)
    {
        var reach = size / 2 + new Vector2(Gap);
        foreach (var (arrow, (side, turn)) in _arrows.Zip(Sides))
        {
            arrow.SetParent(subject, keepWorldPlacement: false);
            arrow.Transform.LocalPosition = new Vector3(side.X * reach.X, 0, side.Y * reach.Y);
            arrow.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
            arrow.Transform.LocalScale = new Vector3(Scale);
            arrow.ActiveSelf = true;
        }
    }

    public void Hide()
    {
        foreach (var arrow in _arrows.Where(static arrow => arrow.IsAlive()))
        {
            arrow.ActiveSelf = false;
            arrow.SetParent(null, keepWorldPlacement: false);
        }
    }

    public void Destroy() => Array.ForEach(_arrows, static arrow => arrow.Destroy());
}
