/*
 * Carries a skin tone's one colour, which every creator must set.
 */
namespace Pallmere.Game.Player;

public sealed class CharacterSkinToneConfig : CharacterConfig
{
    public required Color Color { get; init; }
}
