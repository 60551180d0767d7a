/*
 * Joins player and character data behind one interface. Nothing is cached, so a new IdSequence
 * goes straight to the player's data.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed class CharacterStateProvider(IPlayerDataResolver player, IZoneCharacterDataResolver character) : ICharacterStateDataProvider
{
    public DateTime CreationTime => player.CreationTime;

    public uint IdSequence { get => player.IdSequence; set => player.IdSequence = value; }

    public EntityId PlayerCharacterEntity => character.PlayerCharacterEntity;

    public string CharacterId => character.Id;
}
