/*
 * Puts one world object on a stage where a test decides what its state chart meets. The
 * constructor fills a list of services, and components are served from that list, with an idle
 * answer for a type that nothing in it fits. A test adds its own services, calls Spawn or
 * SpawnWithView, and then drives the chart by publishing on Hub, ending a Probe or letting frames
 * pass. Probes made by NewProbe write into the shared Trace, so the order of events across several
 * nodes can be read from it.
 */
namespace Pallmere.Game.Tests;

/// <summary>The base class of tests with world objects, messages, ticks and the registry. All other services do nothing.</summary>
public abstract class ObjectStage : ServiceStage
{
    protected static readonly EntityId Id = new(42);

    protected ObjectStage()
    {
        Content.World.WorldLayers.SetNames();
        References = new GameWorldReferenceService { MessageHub = Hub };
        References.Start();
        Services = [Hub, Ticks, References, StageInfo.Create()];
        // The list is searched at each request and from its end, so a service that a test adds
        // later wins over an earlier one of the same type.
        ComponentInstaller.Serve(type => Services.FindLast(type.IsInstanceOfType) ?? Answers.Idle(type));
    }

    protected GameWorldReferenceService References { get; }

    protected List<object> Services { get; }

    /// <summary>The record of what has happened to each <see cref="Probe"/>.</summary>
    protected List<string> Trace { get; } = [];

    /// <summary>Returns an object whose chart has started.</summary>
    protected static WorldObjectComponent Spawn(BaseStateChart root, bool destroyOnExit = true)
    {
        var subject = new Template(() => WorldObjectBuilder.Build(Key.Barn, _ => root))
            .Instantiate()
            .Get<WorldObjectComponent>()!;
        // The flag and the id must be set before the frame step, because the chart starts in that
        // step.
        subject.Get<WorldObjectStateChart>()!.DestroyOnExit = destroyOnExit;
        subject.EntityId = Id;
        Frame.Step();
        return subject;
    }

    /// <summary>Sets what the simulation returns about the stage and the player.</summary>
    protected void RulesSay(params (string Member, Func<object?[], object?> Answer)[] answers)
    {
        var info = Services.OfType<InfoService>().Last();
        var rules = Answers.Of<IInfoService>(answers);
        // Only the half that an answer names is replaced: answers that all start with "Stage."
        // leave Player as it was.
        if (answers.Any(static answer => answer.Member.StartsWith("Stage.", StringComparison.Ordinal)))
            info.Stage = rules.Stage;
        if (answers.Any(static answer => answer.Member.StartsWith("Player.", StringComparison.Ordinal)))
            info.Player = rules.Player;
    }

    /// <summary>Returns an object whose node starts when its view has loaded.</summary>
    protected WorldObjectComponent SpawnWithView(BaseStateChart node, SceneObject view)
    {
        // This probe holds the chart in its first step until the view is set. Its list is its own,
        // so no "loading" lines get into Trace.
        var loading = new Probe("loading", []);
        var subject = Spawn(new TwoStepStateChart { Step1 = loading, Step2 = node }, destroyOnExit: false);
        subject.SetLoadedView(view);
        loading.End(isSuccess: true);
        return subject;
    }

    /// <summary>Returns a function with the bubbles that are over objects.</summary>
    protected Func<IEnumerable<GameWorldOverlayService.GameWorldOverlayType>> WatchBubbles()
    {
        var overlays = new GameWorldOverlayService();
        overlays.Start();
        Services.Add(overlays);
        // The list is read anew at each call. Bubbles that are still listed but marked Unregister
        // count as gone.
        return () => overlays.GetOverlayEntities()
            .Where(static bubble => !bubble.Unregister)
            .Select(static bubble => bubble.Id.OverlayType);
    }

    protected Probe NewProbe(string name) => new(name, Trace);

    /// <summary>A node that waits until the test gives it its result.</summary>
    protected sealed class Probe(string name, List<string> trace) : BaseStateChart, IAgentAssignable
    {
        private readonly IStateChartEvent _succeed = StateChartFactory.CreateEvent();
        private readonly IStateChartEvent _fail = StateChartFactory.CreateEvent();

        public AbstractControlLayer? Agent { get; private set; }

        public void End(bool isSuccess) => StateChart.Trigger(isSuccess ? _succeed : _fail);

        public void AssignAgent(AbstractControlLayer agent) => Agent = agent;

        protected override void CreateNestedStateChart(
            IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
        {
            var waiting = editor.State();
            init.Transition().Target(waiting);
            // Written on either result, before the chart goes on to success or fail.
            waiting.Exit(() => trace.Add($"{name} exit"));
            waiting.Event(_succeed).Target(success);
            waiting.Event(_fail).Target(fail);
        }

        protected override void CreateResources() => trace.Add($"{name} resources");

        protected override void OnInitializeNestingLevel() => trace.Add($"{name} start");

        protected override void OnAbort() => trace.Add($"{name} abort");

        protected override void OnCleanupNestingLevel(bool isTerminating) => trace.Add($"{name} {(isTerminating ? "stop" : "cleanup")}");
    }
}
