namespace Pallmere.Game.Player;

/// <summary>The four colours with which the material of a body part is dyed.</summary>
public readonly record struct CharacterBodyPartColorSet(Color RedChannel, Color GreenChannel, Color BlueChannel, Color AlphaChannel)
{
    public static readonly ShaderProperty RedPropId = "_ColorR";
    public static readonly ShaderProperty GreenPropId = "_ColorG";
    public static readonly ShaderProperty BluePropId = "_ColorB";
    public static readonly ShaderProperty AlphaPropId = "_ColorA";

    public void ApplyTo(Material? material) => material?.Values
        .Set(RedPropId, RedChannel).Set(GreenPropId, GreenChannel).Set(BluePropId, BlueChannel).Set(AlphaPropId, AlphaChannel);
}

/// <summary>An item of the wardrobe.</summary>
public abstract class CharacterConfig : ConfiguredAsset
{
    /// <summary>
    /// Other items that a figure wears in a preview of this one. For example, a hair colour needs hair that isn't hidden by a hat.
    /// </summary>
    public IReadOnlyList<Key> CustomizationOverridesForPreviewWindows { get; init; } = [];
}

public sealed class CharacterHairStyleConfig : CharacterConfig
{
    public required Template? HairAsset { get; init; }

    public CharacterBodyPartColorSet ColorSet { get; init; }
}

public sealed class CharacterOutfitConfig : CharacterConfig
{
    public required Template? OutfitAsset { get; init; }

    /// <summary>The parts of the body that the outfit leaves visible.</summary>
    public required Template? SkinAsset { get; init; }

    public CharacterBodyPartColorSet OutfitColorSet { get; init; }
}

public sealed class CharacterSkinToneConfig : CharacterConfig
{
    public required Color Color { get; init; }
}

public sealed class CharacterHairColorConfig : CharacterConfig
{
    public required Color Color { get; init; }
}

/// <summary>Defines the colours of a face. A feature with a transparent colour is left out.</summary>
public sealed class CharacterFaceConfig : CharacterConfig
{
    public Color NailColor { get; init; }

    public Color EyeShadowColor { get; init; }

    public Color LipsColor { get; init; }

    public Color MoustacheColor { get; init; }

    public Color WhiskersColor { get; init; }

    public Color GoateeColor { get; init; }

    public CharacterBodyPartColorSet On(Color skinTone, bool isFemale) =>
        isFemale ? new(skinTone, EyeShadowColor, LipsColor, NailColor) : new(skinTone, MoustacheColor, GoateeColor, WhiskersColor);
}
