/*
 * Holds the single colour that a hair colour item stands for.
 */
namespace Pallmere.Game.Player;

public sealed class CharacterHairColorConfig : CharacterConfig
{
    public required Color Color { get; init; }
}
