/*
 * Builds and drives the state machine that turns requests in MovementLayerData into movement and
 * animation. Start has to run before the first Update, with Data already filled, because the
 * activity mappings are read once while the machine is built. Standing is the hub: activities
 * begin from it and return to it, so a request made during a run waits until the character stands.
 */
namespace Pallmere.Game.People;

/// <summary>The lowest layer of an agent. It steers, turns and animates the character.</summary>
public sealed class MovementLayer(MovementLayerData data)
{
    private const int IdleActivity = 1;

    private StateMachine<MovementLayerData> _movementStateMachine = null!;

    public MovementLayerData Data => data;

    public void Start() => _movementStateMachine = CreateMovementStateMachine();

    public void Update() => _movementStateMachine.Update();

    private StateMachine<MovementLayerData> CreateMovementStateMachine()
    {
        var machine = new StateMachine<MovementLayerData>(Data);
        var standing = new StandingState();
        var running = new RunningState();
        var turning = new TurningState();
        var idle = new AnimationState(IdleActivity, Key.Idle, exitWhenComplete: true);
        machine.AddState(standing);
        machine.AddState(idle);
        machine.AddState(running);
        machine.AddState(turning);

        // Transitions are tried in the order in which they are added. From standing, a path
        // therefore comes before a turn, a turn before idling, and idling before the mapped
        // activities.
        machine.AddTransition(standing, running, CanRun);
        machine.AddTransition(standing, turning, () => Data.HasTargetLookDirection);
        machine.AddTransition(standing, idle, () => Data is { Interaction: Key.Idle, EquippedTool: Key.None });
        machine.AddTransition(running, standing, () => Data.TargetPath == null || !Data.NavMeshAgent.HasPath);
        machine.AddTransition(turning, standing);
        // Leads straight into a run, but only after the idle state's Update returns false, that
        // is, once the idle request is gone or its variant has changed.
        machine.AddTransition(idle, running, CanRun);
        machine.AddTransition(idle, standing);
        foreach (var (interaction, index) in Data.CharacterActivityMapping.Mapping)
            AddActivity(interaction, new CollectActionState(index, interaction));
        // If an interaction is in both mappings, the state from Mapping wins, because its
        // transition was added first.
        foreach (var (interaction, index) in Data.CharacterActivityMapping.AnimationMapping)
            AddActivity(interaction, new AnimationState(index, interaction, exitWhenComplete: false));
        return machine;

        void AddActivity(Key interaction, State<MovementLayerData> state)
        {
            machine.AddState(state);
            machine.AddTransition(standing, state, () => Data.Interaction == interaction);
            machine.AddTransition(state, standing);
        }
    }

    private bool CanRun() => Data.TargetPath != null && Data.NavMeshAgent.IsOnNavMesh;
}
