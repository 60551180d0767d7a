namespace Pallmere.Game.Player;

public sealed class CharacterOutfitConfig : CharacterConfig
{
    public required Template? OutfitAsset { get; init; }

    /// <summary>The parts of the body that the outfit leaves visible.</summary>
    public required Template? SkinAsset { get; init; }

    public CharacterBodyPartColorSet OutfitColorSet { get; init; }
}
