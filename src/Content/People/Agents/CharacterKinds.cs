namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    private const float FarmerScale = 1.15f;

    /// <summary>Lets the next free character come and work on an object. The action is sent when the tool hits.</summary>
    /// <param name="subject">The object to work on.</param>
    /// <param name="interaction">One of <see cref="Interactions"/>.</param>
    /// <param name="action">The node that publishes the action.</param>
    /// <param name="during">The node that runs from the beginning of the movement until the tool hits.</param>
    /// <param name="feedback">The node that runs after the action, if the object still exists.</param>
    public static BaseStateChart Work(
        WorldObjectComponent subject, InteractionConfig interaction, BaseStateChart action, BaseStateChart? during = null,
        BaseStateChart? feedback = null)
    {
        subject.SceneObject.Add(new LookAtTarget { Offset = new Vector3(0, 0.8f, 0), Priority = LookAtTargetPriority.Low });
        var work = new CharacterInteractionStateChart
        {
            InteractPositionConfig = Interactions.Around(subject),
            InteractionConfig = interaction,
            InteractionStateChart = during ?? new EmptyStateChart(),
            ZoneActionState = action,
            FeedbackStateChart = feedback ?? new EmptyStateChart { BlockForever = false },
            UseCharacterFinishedEvent = true,
        };
        return new InteractionQueueStateChart { InteractionStateChart = work, CharacterInteractionStateChart = work };
    }

    public static BaseStateChart Farmer(WorldObjectComponent subject)
    {
        var legs = subject.SceneObject.Add<NavMeshAgent>();
        var movement = new MovementLayerData();
        subject.SceneObject.Add<OccluderFader>();
        subject.SceneObject.Add<UpdatePlayerPosition>();
        subject.SceneObject.Add(new MoveIndicatorComponent
        {
            MarkedDestination = () => movement.MarkedDestination, MoveIndicatorPrefab = VisualEffects.TemplateOf(VisualEffects.WalkMarker),
        });
        return new PlayerGenderStateChart { Female = Dressed(AssetVariation.Female), Male = Dressed(AssetVariation.Male) };

        BaseStateChart Dressed(AssetVariation gender)
        {
            var idle = new CharacterIdleStateChart { ActiveState = new EmptyStateChart() };
            var figure = new LoadViewStateChart
            {
                CacheRenderersAndNavMeshSources = false,
                LoadedStateChart = new PlayerCustomizationStateChart
                {
                    PlayerScale = FarmerScale,
                    CustomizationAppliedStateChart = Agent(legs, new TutorialNpcControlLayer(), Brisk(turnsToViewer: true), idle, movement),
                },
            };
            figure.SetPreferredVariation(gender);
            return figure;
        }
    }

    /// <summary>A character that walks around the cell where the map has placed it.</summary>
    public static BaseStateChart Neighbour(WorldObjectComponent subject) => Stroller(subject, new EmptyStateChart());

    /// <inheritdoc cref="Neighbour"/>
    private static BaseStateChart Stroller(WorldObjectComponent subject, BaseStateChart meanwhile) => Character(
        subject, new TutorialNpcControlLayer(), new BehaviourLayerData { WalkingSpeed = 1.3f, RunningSpeed = 4, RunningThreshold = 8 },
        new CharacterWanderStateChart { Radius = 4, Rest = (6, 14), ActiveState = meanwhile });

    /// <summary>A character that follows the player and shares the work.</summary>
    public static ObjectKind Companion(Func<AdventureNpcControlLayer> follow) =>
        subject => Character(subject, follow(), Brisk(), new EmptyStateChart());

    /// <summary>An animal that walks freely around the yard.</summary>
    public static ObjectKind Pet(AnimalClips clips) => subject => new LoadViewStateChart
    {
        LoadedStateChart = new AiAgentStateChart
        {
            NavMeshAgent = subject.SceneObject.Add<NavMeshAgent>(),
            ControlLayer = new TutorialNpcControlLayer(),
            CharacterActivityMapping = new CharacterActivityMapping(),
            MovementLayerData = new MovementLayerData { MinimumSpeed = clips.WalkSpeed / 2 },
            BehaviourLayerData = new BehaviourLayerData { WalkingSpeed = clips.WalkSpeed },
            AgentPrepared = new CharacterWanderStateChart { Radius = 5, Rest = (2, 7), ActiveState = new EmptyStateChart() },
        },
    };

    /// <summary>
    /// Returns settings for a character that runs, except for very short distances. Otherwise the player would have to wait for it.
    /// </summary>
    private static BehaviourLayerData Brisk(bool turnsToViewer = false) => new()
    {
        WalkingSpeed = 2.2f, RunningSpeed = 6.5f, WalkingThreshold = 1, RunningThreshold = 4, TurnsToViewer = turnsToViewer,
    };

    private static IsParkedStateChart Character(
        WorldObjectComponent subject, AbstractControlLayer control, BehaviourLayerData pace, BaseStateChart whileSeen)
    {
        var seen = new FadeNpcsStateChart
        {
            Config = Fades, FullyVisibleStateChart = whileSeen, FadedOutStateChart = new EmptyStateChart(),
        };
        return new IsParkedStateChart
        {
            IsVisibleStateChart = new LoadViewStateChart
            {
                LoadedStateChart = Agent(subject.SceneObject.Add<NavMeshAgent>(), control, pace, seen),
            },
        };
    }

    private static AiAgentStateChart Agent(
        NavMeshAgent legs, AbstractControlLayer control, BehaviourLayerData pace, BaseStateChart behaviour,
        MovementLayerData? movement = null) =>
        new()
        {
            NavMeshAgent = legs,
            ControlLayer = control,
            CharacterActivityMapping = Interactions.HumanActivities,
            MovementLayerData = movement ?? new MovementLayerData(),
            BehaviourLayerData = pace,
            AgentPrepared = behaviour,
        };
}
