namespace Pallmere.Content.World;

/// <summary>Puts scenery on a land. Places count from its middle as the camera sees it: x to the right, y away from it.</summary>
/// <param name="groundAt">The land's height at a world place.</param>
public sealed class Site(SceneObject root, Vector2 middle, Func<Vector2, float> groundAt)
{
    public SceneObject Root => root;

    public SceneObject Put(SceneObject thing, float x, float y, float turn = 0, float scale = 1)
    {
        var place = HomeLand.ToWorld(new Vector2(x, y)) - HomeLand.Middle + middle;
        thing.SetParent(root, keepWorldPlacement: false);
        thing.Transform.LocalPosition = new Vector3(place.X, groundAt(place), place.Y);
        thing.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
        thing.Transform.LocalScale = new Vector3(scale);
        return thing;
    }

    /// <summary>On the water, or a little above it.</summary>
    public SceneObject PutAfloat(SceneObject thing, float x, float y, float turn, float above, float scale = 1) =>
        Lift(Put(thing, x, y, turn, scale), HomeLand.WaterLevel + above);

    /// <summary>Behind the land, at a height of its own, with its face to the farm.</summary>
    public SceneObject PutFar(SceneObject thing, float x, float y, float height, float scale = 1) =>
        Lift(Put(thing, x, y, HomeLand.Heading, scale), height);

    private static SceneObject Lift(SceneObject thing, float height)
    {
        thing.Transform.LocalPosition = thing.Transform.LocalPosition with { Y = height };
        return thing;
    }
}
