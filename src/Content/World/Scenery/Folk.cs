namespace Pallmere.Content.World;

/// <summary>People and animals with the small movements of their kind.</summary>
public static class Folk
{
    public static SceneObject Sheep(int seed) =>
        Kinds.Body($"Sheep {seed}", () => Animals.Sheep(seed), Graze(38), new("FrontLegR", new(6, 0, 0), 9, 0.9f));

    public static SceneObject Cow(int seed) => Kinds.Body($"Cow {seed}", () => Animals.Cow(seed), Graze(32));

    public static SceneObject Pig() => Kinds.Body("Pig", Animals.Pig, Graze(14));

    public static SceneObject Chicken(int kind)
    {
        Color[] feathers = [Palette.Daisy, Palette.Tile, Palette.Straw];
        return Kinds.Body($"Chicken {kind % 3}", () => Animals.Chicken(feathers[kind % 3]),
            new Gesture(Figure.Head, new Vector3(75, 0, 0), 0.9f + kind * 0.13f, 0.45f), new(Figure.Body, new(9, 0, 0), 2.7f, 0.5f));
    }

    public static SceneObject Duck()
    {
        var duck = Kinds.Body("Duck", Animals.Duck, new Gesture(Figure.Head, new(0, 24, 0), 4, 0.4f));
        duck.Add(new Drifter { Radius = 1.5f, Speed = 0.35f, Bob = 0.025f });
        return duck;
    }

    public static SceneObject Dog() =>
        Kinds.Body("Dog", Animals.Dog, new Gesture("Tail", new(0, 0, 32), 0.55f), new(Figure.Head, new(0, 20, 6), 5, 0.5f));

    public static SceneObject Cat() =>
        Kinds.Body("Cat", Animals.Cat, new Gesture("Tail", new(0, 0, 18), 2.6f), new(Figure.Head, new(0, -28, 0), 6, 0.6f));

    public static SceneObject Butterfly(Color wings)
    {
        var butterfly = Kinds.Body(
            $"Butterfly {wings}", () =>
            Animals.Butterfly(wings), new Gesture("WingR", new(0, 0, 55), 0.28f), new("WingL", new(0, 0, -55), 0.28f));
        butterfly.Add(new Drifter { Radius = 1.3f, Speed = 0.8f, Bob = 0.25f });
        return butterfly;
    }

    public static SceneObject Gull()
    {
        var gull = Kinds.Body("Gull", Animals.Gull, new Gesture("WingR", new(0, 0, 38), 1.1f), new("WingL", new(0, 0, -38), 1.1f));
        gull.Add(new Drifter { Radius = 13, Speed = 3, Bob = 0.8f });
        return gull;
    }

    /// <summary>Waves now and then.</summary>
    public static SceneObject Waving(string name, PersonLook look) => Kinds.Body(name, () => Humans.Person(look),
        new Gesture("ArmR", new(0, 0, 140), 5, 0.62f), new(Figure.Head, new(0, 0, 7), 3.1f), new("ArmL", new(9, 0, 0), 2.9f));

    /// <summary>Bends over the work and straightens up again.</summary>
    public static SceneObject Working(string name, PersonLook look) => Kinds.Body(name, () => Humans.Person(look),
        new Gesture("ArmR", new(-62, 0, 0), 1.7f, 0.15f), new("ArmL", new(-62, 0, 0), 1.7f, 0.15f),
            new(Figure.Head, new(14, 0, 0), 1.7f, 0.15f));

    private static Gesture Graze(float degrees) => new(Figure.Head, new Vector3(degrees, 0, 0), 5.5f, 0.35f);
}
