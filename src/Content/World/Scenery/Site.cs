namespace Pallmere.Content.World;

/// <summary>Puts things on the home land. Places count as those of <see cref="HomeLand"/>.</summary>
public sealed class Site(SceneObject root, TerrainSurface land)
{
    public SceneObject Root => root;

    public TerrainSurface Land => land;

    public SceneObject Put(SceneObject thing, float x, float y, float turn = 0, float scale = 1)
    {
        var place = HomeLand.ToWorld(new Vector2(x, y));
        thing.SetParent(root, keepWorldPlacement: false);
        thing.Transform.LocalPosition = new Vector3(place.X, land.HeightAt(place.X, place.Y), place.Y);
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

    /// <summary>Equal pieces from one spot to another, as walls and hedges have them. Each runs along its own x.</summary>
    public void PutRow(Func<int, SceneObject> piece, float length, Vector2 from, Vector2 to)
    {
        var way = Vector2.Normalize(to - from);
        var turn = HomeLand.Heading - float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        for (var i = 0; i < Vector2.Distance(from, to) / length; i++)
            Put(piece(i), from.X + way.X * i * length, from.Y + way.Y * i * length, turn);
    }

    private static SceneObject Lift(SceneObject thing, float height)
    {
        thing.Transform.LocalPosition = thing.Transform.LocalPosition with { Y = height };
        return thing;
    }
}
