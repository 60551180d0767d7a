namespace Pallmere.Content.World;

/// <summary>
/// Places scenery on a land. Positions are relative to the land's middle as the camera sees it: x to the right and y away from it.
/// </summary>
/// <param name="groundAt">Returns the height of the land at a position in the world.</param>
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

    /// <summary>Places an object on the water or slightly above it.</summary>
    public SceneObject PutAfloat(SceneObject thing, float x, float y, float turn, float above, float scale = 1) =>
        Lift(Put(thing, x, y, turn, scale), HomeLand.WaterLevel + above);

    /// <summary>Places an object behind the land at the given height. It faces the farm.</summary>
    public SceneObject PutFar(SceneObject thing, float x, float y, float height, float scale = 1) =>
        Lift(Put(thing, x, y, HomeLand.Heading, scale), height);

    private static SceneObject Lift(SceneObject thing, float height)
    {
        thing.Transform.LocalPosition = thing.Transform.LocalPosition with { Y = height };
        return thing;
    }
}
