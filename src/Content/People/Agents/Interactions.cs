namespace Pallmere.Content.People;

/// <summary>Defines how characters work on objects, and from which positions.</summary>
public static class Interactions
{
    /// <summary>
    /// The distance from the edge of a footprint. It is just outside the area that characters avoid, and an axe still reaches the object.
    /// </summary>
    private const float Clearance = 0.45f;
    private const float ArrivalRadius = 0.1f;

    public static CharacterActivityMapping HumanActivities { get; } = new()
    {
        Mapping = [.. HumanAnimator.Work.Select(MapOf)],
        AnimationMapping = [.. HumanAnimator.Gestures.Select(MapOf)],
    };

    public static InteractionConfig Of(HumanActivity activity)
    {
        var work = HumanAnimator.Work.Single(known => known.Activity == activity);
        return new InteractionConfig { InteractionType = work.Key, Tool = work.Tool, ToolHitObjectEvent = HumanAnimator.ToolHit };
    }

    /// <summary>Returns the interaction for an object. The goods of the object show what it is made of.</summary>
    public static InteractionConfig For(WorldObjectComponent subject) => Of(FirstLootOf(subject) switch
    {
        Key.WoodLogs or Key.DryTwigs => HumanActivity.Chop,
        Key.Stones => HumanActivity.Mine,
        Key.Clay or Key.Sand => HumanActivity.Dig,
        var loot when loot == Design.NewKeys.Roots => HumanActivity.Dig,
        Key.Grass => HumanActivity.Cut,
        _ => HumanActivity.Pick,
    });

    /// <summary>Returns the middles of the four sides, and the corners.</summary>
    public static InteractPositionConfig Around(WorldObjectComponent subject)
    {
        var half = subject.FootprintSize / 2;
        return new InteractPositionConfig { InteractPositions = [.. Enumerable.Range(0, 8).Select(At)] };

        InteractPositionConfig.InteractPosition At(int eighth)
        {
            var (sin, cos) = float.SinCosPi(eighth / 4f);
            var place = half * new Vector2(MathF.Round(sin), MathF.Round(cos)) + Clearance * new Vector2(sin, cos);
            return new(new Vector3(place.X, 0, place.Y), ArrivalRadius);
        }
    }

    private static CharacterActivityMapping.Map MapOf(Interaction interaction) => new(interaction.Key, (int)interaction.Activity);

    public static Key FirstLootOf(WorldObjectComponent subject) =>
        subject.InfoService.GameDesign.CollectableLoot.TryGet(subject.ZoneType, out var loot) && loot.Loot is [var first, ..]
            ? first.Resource
            : Key.None;
}
