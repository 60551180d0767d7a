namespace Modules.ZoneSimulation.Logic;

public interface ICharacterStateDataProvider
{
    DateTime CreationTime { get; }

    /// <summary>The player's one counter of run-time entity ids and process ids.</summary>
    uint IdSequence { get; set; }

    EntityId PlayerCharacterEntity { get; }
    string CharacterId { get; }
}
