/*
 * Builds the animals through `Kinds.Body`, which turns the parts of a figure into child objects
 * that gestures can move by name. Animals that also wander get a `Drifter` on their root, so the
 * drift carries the whole body while the gestures move its parts.
 */
namespace Pallmere.Content.World;

/// <summary>Animals that are only decoration, with the small movements of their kind.</summary>
public static class Folk
{
    public static SceneObject Duck()
    {
        var duck = Kinds.Body("Duck", Animals.Duck, new Gesture(Figure.Head, new(0, 24, 0), 4, 0.4f));
        duck.Add(new Drifter { Radius = 1.5f, Speed = 0.35f, Bob = 0.025f });
        return duck;
    }

    /// <param name="seconds">The time between two bites of grass.</param>
    public static SceneObject Sheep(float seconds) =>
        Kinds.Body("Sheep", static () => Animals.Sheep(), new Gesture(Figure.Head, new(22, 0, 0), seconds));

    public static SceneObject Dog() =>
        Kinds.Body("Dog", Animals.Dog, new Gesture("Tail", new(0, 0, 32), 0.55f), new(Figure.Head, new(0, 20, 6), 5, 0.5f));

    public static SceneObject Cat() =>
        Kinds.Body("Cat", Animals.Cat, new Gesture("Tail", new(0, 0, 18), 2.6f), new(Figure.Head, new(0, -28, 0), 6, 0.6f));

    public static SceneObject Butterfly(Color wings)
    {
        // The colour belongs in the name because `Kinds.Body` looks up shared meshes by it. With
        // one name for all, each later butterfly would get the wings of the first.
        var butterfly = Kinds.Body(
            $"Butterfly {wings}", () =>
            Animals.Butterfly(wings), new Gesture("WingR", new(0, 0, 55), 0.28f), new("WingL", new(0, 0, -55), 0.28f));
        butterfly.Add(new Drifter { Radius = 1.3f, Speed = 0.8f, Bob = 0.25f });
        return butterfly;
    }

    public static SceneObject Gull()
    {
        // The wings turn by opposite angles in the same time, so they beat as mirror images.
        var gull = Kinds.Body("Gull", Animals.Gull, new Gesture("WingR", new(0, 0, 38), 1.1f), new("WingL", new(0, 0, -38), 1.1f));
        gull.Add(new Drifter { Radius = 13, Speed = 3, Bob = 0.8f });
        return gull;
    }
}
