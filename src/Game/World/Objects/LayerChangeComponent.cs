namespace Pallmere.Game.World;

/// <summary>Moves its object and all children to another layer while it is enabled.</summary>
public sealed class LayerChangeComponent : Component
{
    private readonly Dictionary<SceneObject, int> _objectLayerMap = [];

    public required int OverrideLayer { get; init; }

    /// <summary>The layers whose objects are moved. Objects on other layers aren't changed.</summary>
    public required uint AffectedLayerMask { get; init; }

    protected override void OnEnabled() => Override(SceneObject);

    protected override void OnDisabled()
    {
        foreach (var (subject, layer) in _objectLayerMap)
            subject.Layer = layer;
        _objectLayerMap.Clear();
    }

    private void Override(SceneObject subject)
    {
        if (Layers.Contains(AffectedLayerMask, subject.Layer))
        {
            _objectLayerMap[subject] = subject.Layer;
            subject.Layer = OverrideLayer;
        }

        foreach (var child in subject.Children)
            Override(child);
    }
}
