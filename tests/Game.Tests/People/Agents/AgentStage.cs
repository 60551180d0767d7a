/*
 * Sets up what the character tests share: an update service driven by the test's ticks, a
 * navigation mesh, and ways to assemble characters. The constructor starts the service and lays
 * open ground, which a test can change with Block, even during a walk. NewAgent puts a body and
 * its layers together, and NewCharacter also registers the result, after which ticks move it.
 * Tests give orders through the control layer and read the results from its Data.
 */
using Pallmere.Content.People;

namespace Pallmere.Game.Tests;

/// <summary>The base class of tests with characters without a model on level ground of 60 x 60 units around the origin.</summary>
public abstract class AgentStage : ObjectStage
{
    protected AgentStage()
    {
        Agents = new AiAgentUpdateService { TickProvider = Ticks };
        Agents.Start();
        // The mesh is static and outlives a test, so it is rebuilt without walls before each one.
        Block();
    }

    protected AiAgentUpdateService Agents { get; }

    /// <summary>Replaces the obstacles. Each wall has a centre and a size.</summary>
    protected static void Block(params (float X, float Z, float Width, float Depth)[] walls)
    {
        // An existing mesh is kept and rebuilt in place. The ground box has its top at y = 0, and
        // walls reach from -1 to 1, so they cut through it.
        NavMesh.Active ??= new NavMeshData();
        NavMesh.Active.Rebuild(
            new(),
            [
                NavMeshBuildSource.Box(new(0, -0.5f, 0), new(60, 1, 60), AreaType.Walkable),
                .. walls.Select(
                    wall => NavMeshBuildSource.Box(new(wall.X, 0, wall.Z), new(wall.Width, 2, wall.Depth), AreaType.NotWalkable)),
            ],
            new Bounds(default, new(60, 4, 60)));
    }

    protected static string BehaviourOf(AbstractControlLayer character) => character.Data.BehaviourLayer.GetStatus();

    /// <summary>
    /// The agent is not registered here, so it gets no updates until the caller passes it to
    /// Agents. All layers share one transform and one NavMeshAgent, which is why a move made by one
    /// is seen by the others.
    /// </summary>
    protected AiAgent NewAgent(AbstractControlLayer control, Vector3 place = default, bool turnsToViewer = false)
    {
        var body = new SceneObject("Character") { Transform = { Position = place } };
        Skeleton.AddTo(body);
        // With UpdateRotation off, the NavMeshAgent does not turn the body, so the facing that
        // tests measure comes from the character's own code.
        var legs = body.Add(new NavMeshAgent { UpdateRotation = false });
        var animator = body.Add(HumanAnimator.Create());
        var view = body.Add(new AiAgentView { Animator = animator });
        var movement = new MovementLayerData
        {
            Transform = body.Transform, NavMeshAgent = legs, Animator = animator, AgentView = view,
            CharacterActivityMapping = Interactions.HumanActivities,
        };
        // The listener is looked up when the event is raised, so it may be set or replaced after
        // this point and may also be null.
        view.AnimationStateExitEvent += key => movement.AnimatorStateListener?.Invoke(key);
        control.Data.Transform = body.Transform;
        return new AiAgent(
            movement, new ActionLayerData { Transform = body.Transform, NavMeshAgent = legs,
                CharacterFadeView = body.Add<FadeObjectView>() },
            new BehaviourLayerData { Transform = body.Transform, NavMeshAgent = legs, MessageHub = Hub, TurnsToViewer = turnsToViewer },
            control);
    }

    protected AbstractControlLayer NewCharacter(Vector3 place = default, AbstractControlLayer? control = null)
    {
        // The assignment inside the argument makes sure that the control returned is the one
        // registered, also when the caller passed none.
        Agents.RegisterAiAgent(NewAgent(control ??= new TutorialNpcControlLayer(), place));
        return control;
    }

    protected sealed class Activity : IStateChartDoActivity
    {
        public bool IsDone { get; private set; }

        public bool Complete() => IsDone = true;

        /// <summary>
        /// Returning itself lets a completion through a split part show in the same IsDone.
        /// </summary>
        public IStateChartDoActivity Split() => this;
    }
}
