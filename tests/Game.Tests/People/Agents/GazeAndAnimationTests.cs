/*
 * Checks which target a character looks at and when waits on animation activities complete. The
 * gaze tests place targets as offsets from the origin and ask the service for one; a counter
 * replaces its random numbers, so the draws come in a known order. The animation test takes a
 * small animator from eating to resting, with Pass moving time on between the calls.
 */
namespace Pallmere.Game.Tests;

public sealed class GazeAndAnimationTests : AgentStage
{
    [Theory]
    [InlineData("Low Default High", "0 1 1 2 2 2")]
    [InlineData("Low Always High", "0 1 1 1")]
    [InlineData("Never Always Always", "1")]
    public void Targets_are_drawn_by_their_priority(string priorities, string drawn)
    {
        // The draws are the numbers 0, 1, 2 and so on. For Low, Default, High the answers 0 1 1 2
        // 2 2 thus show weights of 1, 2 and 3.
        var service = StartGaze();
        var targets = priorities.Split(' ').Select(name => Target(Vector3.UnitZ, Enum.Parse<LookAtTargetPriority>(name))).ToList();
        Assert.Equal(
            drawn, string.Join(' ', drawn.Split(' ')
                .Select(_ => targets.IndexOf(service.GetRandomTargetInRange(default, 0, 6, Vector3.UnitZ, 180, null)!))));
    }

    [Theory]
    [InlineData(0, 6, true)]
    [InlineData(0, 6.1f, false)]
    [InlineData(0, 0.4f, false)]
    [InlineData(3, 0, true)]
    [InlineData(3, -0.1f, false)]
    public void Only_what_is_near_and_ahead_is_looked_at(float x, float z, bool isSeen)
    {
        // The range is 0.5 to 6 and the 180 degrees are centred on +Z, so (3, 0), exactly
        // sideways, is still seen, while z = -0.1 is behind.
        var service = StartGaze();
        Target(new(x, 0, z), LookAtTargetPriority.Default);
        Assert.Equal(isSeen, service.GetRandomTargetInRange(default, 0.5f, 6, Vector3.UnitZ, 180, null) != null);
    }

    [Fact]
    public void A_wait_for_the_end_of_an_activity_first_waits_for_its_start()
    {
        Services.Add(StateChartExtension.CoroutineService);
        var parameter = new AnimatorParameterDescription { Name = "Activity" };
        var eat = Describe(1);
        var rest = Describe(0);
        var model = new SceneObject("Hen");
        var eating = new AnimatorState
        {
            Name = "Eat", Conditions = [new("Activity", 1)], Clip = new() { Length = 1, Loops = true },
            Behaviours = [new AnimatorActivityBehavior { IdBehaviour = new AnimatorStateIdentifier { Id = eat } }],
        };
        var access = model.Add(new AnimatorAccess { Animator = model.Add(new Animator { States = [eating, new() { Name = "Rest" }] }) });
        var start = new Activity();
        var end = new Activity();

        // The wait is set up before eating starts; it must not take the activity's absence for its
        // end.
        access.WaitForFinished(eat, end);
        access.ApplyActivityAndWaitForStart(eat, start);
        Assert.False(start.IsDone);
        // The one-second clip loops, so 2.5 seconds are more than two rounds and still no end. The
        // change to rest is what finishes the wait.
        Pass(2.5);
        Assert.Equal((true, false), (start.IsDone, end.IsDone));
        access.ApplyActivity(rest);
        Pass(0.3);
        Assert.True(end.IsDone);

        AnimatorActivityDescription Describe(int index) => new() { ActivityParameter = parameter, ActivityIndex = index };
    }

    private static LookAtTarget Target(Vector3 place, LookAtTargetPriority priority) =>
        new SceneObject().Add(new LookAtTarget { Offset = place, Priority = priority });

    private CharacterLookAtService StartGaze()
    {
        var service = new CharacterLookAtService { MessageHub = Hub, Random = new Counting() };
        service.Start();
        Services.Add(service);
        return service;
    }

    private sealed class Counting() : Random(0)
    {
        private int _next;

        /// <summary>
        /// Ignores the bound and counts up from 0 for each new service, so a row has to list its
        /// draws in order from the first.
        /// </summary>
        public override int Next(int maxValue) => _next++;
    }
}
