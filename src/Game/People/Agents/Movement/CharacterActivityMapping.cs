namespace Pallmere.Game.People;

/// <summary>Maps each interaction to the value of the animator's "Activity" that plays it.</summary>
public sealed class CharacterActivityMapping : ConfiguredAsset
{
    public readonly record struct Map(Key Activity, int Index);

    /// <summary>The interactions with an object. Their animations play once.</summary>
    public IReadOnlyList<Map> Mapping { get; init; } = [];

    /// <summary>The gestures. Their animations continue until something else is requested.</summary>
    public IReadOnlyList<Map> AnimationMapping { get; init; } = [];
}
