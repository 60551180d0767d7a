namespace Pallmere.Game.Story;

/// <summary>Aims the path marker beside it at an object, and ends the trail for good once the object is gone.</summary>
public sealed class TrailToObject : Component, IUpdate
{
    [Install] public IInfoService InfoService = null!;

    public required EntityId Target { get; init; }

    public void Update()
    {
        if (GuidedPlace.TryFind(InfoService, Target, out var place))
            Get<PathMarkerView>()!.TargetPosition = place.Position;
        else
            SceneObject.ActiveSelf = false;
    }
}
