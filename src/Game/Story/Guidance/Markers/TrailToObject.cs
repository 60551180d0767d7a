namespace Pallmere.Game.Story;

/// <summary>Lets the path marker on the same object lead to a target, until the target no longer exists.</summary>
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
