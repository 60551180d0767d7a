namespace Pallmere.Game.Tests;

/// <summary>World objects with the hub, the ticks and the registry around them. All other services do nothing.</summary>
public abstract class ObjectStage : ServiceStage
{
    protected static readonly EntityId Id = new(42);

    protected ObjectStage()
    {
        Content.World.WorldLayers.SetNames();
        References = new GameWorldReferenceService { MessageHub = Hub };
        References.Start();
        Services = [Hub, Ticks, References, StageInfo.Create()];
        ComponentInstaller.Serve(type => Services.FindLast(type.IsInstanceOfType) ?? Answers.Idle(type));
    }

    protected GameWorldReferenceService References { get; }

    protected List<object> Services { get; }

    /// <summary>What the <see cref="Probe"/>s went through.</summary>
    protected List<string> Trace { get; } = [];

    /// <summary>An object whose chart has started.</summary>
    protected static WorldObjectComponent Spawn(BaseStateChart root, bool destroyOnExit = true)
    {
        var subject = new Template(() => WorldObjectBuilder.Build(ZoneTypeNames.Key.Barn, _ => root))
            .Instantiate()
            .Get<WorldObjectComponent>()!;
        subject.Get<WorldObjectStateChart>()!.DestroyOnExit = destroyOnExit;
        subject.EntityId = Id;
        Frame.Step();
        return subject;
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
