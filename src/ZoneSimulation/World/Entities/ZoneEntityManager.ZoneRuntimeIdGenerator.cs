namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneEntityManager
{
    /// <summary>Creates the ids of entities and processes from the player's single counter.</summary>
    public readonly struct ZoneRuntimeIdGenerator(IZoneLocator locator, bool isGeneratingState)
    {
        /// <summary>
        /// A generated state is part of the design, so its ids must be different from those that are created while playing.
        /// </summary>
        public EntityId CreateEntityId() =>
            isGeneratingState
                ? throw new InvalidOperationException("Cannot create Runtime EntityIds during state generation")
                : BrellowIdGenerator.GetRuntimeId(PopNextUserId());

        public ProcessId CreateProcessId() => new(PopNextUserId());

        private int PopNextUserId() => unchecked((int)locator.CharacterState.IdSequence++);
    }
}
