namespace Pallmere.Content.People;

/// <summary>Defines everything in which people differ.</summary>
public sealed record PersonLook(
    string Name, bool IsFemale, Color Skin, Color Hair, Func<bool, BodyPart> HairStyle, Func<bool, Outfit> Outfit)
{
    /// <summary>The colours of the upper and lower clothes, the decorations and the shoes.</summary>
    public required CharacterBodyPartColorSet Clothes { get; init; }

    public Color Hat { get; init; } = Palette.Straw;

    public Color Ribbon { get; init; } = Palette.Poppy;

    public CharacterFaceConfig Face { get; init; } = Wardrobe.PlainFace;

    public Func<Sculptor>? OnHead { get; init; }

    /// <summary>One of the <see cref="Habits"/>. A character without one looks around.</summary>
    internal AnimationClip? Habit { get; init; }
}
