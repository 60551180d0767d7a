namespace Pallmere.Game.People;

/// <summary>
/// Controls the player's character. There is only one such layer for all stages and characters, because the interaction queue keeps a
/// reference to it.
/// </summary>
public sealed class PlayerControlLayer : AbstractControlLayer
{
    [Install] public ICharacterLocationService CharacterLocationService = null!;

    public override void Start() => Data.Actions.CharacterLocationService = CharacterLocationService;
}
