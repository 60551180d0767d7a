namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneEntityManager
{
    /// <summary>Makes the ids of entities and processes, both from the player's one sequence.</summary>
    public readonly struct ZoneRuntimeIdGenerator(IZoneLocator locator, bool isGeneratingState)
    {
        /// <summary>A generated state is part of the design, where run-time ids would clash with those of players.</summary>
        public EntityId CreateEntityId() =>
            isGeneratingState
                ? throw new InvalidOperationException("Cannot create Runtime EntityIds during state generation")
                : BrellowIdGenerator.GetRuntimeId(PopNextUserId());

        public ProcessId CreateProcessId() => new(PopNextUserId());

        private int PopNextUserId() => unchecked((int)locator.CharacterState.IdSequence++);
    }
}
