namespace Pallmere.Game.Farm;

/// <summary>Gives the animals of one kind different coats.</summary>
public sealed class AnimalPatternSwitcher : Component
{
    public IReadOnlyList<Material> Patterns { get; init; } = [];

    public void ApplyPattern(int patternIndex)
    {
        if (Patterns.Count > 0)
            SceneObject.GetInChildren<SkinnedMeshRenderer>(includeInactive: true)?.Material = Patterns[patternIndex % Patterns.Count];
    }
}
