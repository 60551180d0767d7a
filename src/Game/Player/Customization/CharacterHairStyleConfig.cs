/*
 * Pairs a hairstyle's template, which may be null, with its colours.
 */
namespace Pallmere.Game.Player;

public sealed class CharacterHairStyleConfig : CharacterConfig
{
    public required Template? HairAsset { get; init; }

    public CharacterBodyPartColorSet ColorSet { get; init; }
}
