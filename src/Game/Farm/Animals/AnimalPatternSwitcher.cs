/*
 * Gives every renderer below the object, inactive ones too, the material at the index modulo the
 * list's length: with 3 patterns, index 4 gives pattern 1.
 */
namespace Pallmere.Game.Farm;

/// <summary>Gives animals of the same kind different coats.</summary>
public sealed class AnimalPatternSwitcher : Component
{
    public IReadOnlyList<Material> Patterns { get; init; } = [];

    public void ApplyPattern(int patternIndex)
    {
        // Without this check, the modulo below would divide by zero.
        if (Patterns.Count == 0)
            return;
        foreach (var part in SceneObject.GetAllInChildren<Renderer>(includeInactive: true))
            part.Material = Patterns[patternIndex % Patterns.Count];
    }
}
