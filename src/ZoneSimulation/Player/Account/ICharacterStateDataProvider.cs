namespace Modules.ZoneSimulation.Logic;

public interface ICharacterStateDataProvider
{
    DateTime CreationTime { get; }

    /// <summary>The player's counter from which the ids of new entities and processes are created.</summary>
    uint IdSequence { get; set; }

    EntityId PlayerCharacterEntity { get; }
    string CharacterId { get; }
}
