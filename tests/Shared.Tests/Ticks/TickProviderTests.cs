/*
 * Checks when and in what order TickProvider calls its subscribers. Callbacks write to _calls, and
 * tests drive frames by calling Tick or LateUpdateTick with chosen times. Within a list the newest
 * subscription is called first, and lists may change while they are being walked. Add and Remove
 * go through _callbacks, because unsubscribing needs the same delegate that was subscribed.
 */
namespace Pallmere.Shared.Tests.Ticks;

public sealed class TickProviderTests
{
    private readonly TickProvider _ticks = new();
    private readonly List<string> _calls = [];
    private readonly Dictionary<string, Action<float>> _callbacks = [];

    [Fact]
    public void Slow_lists_get_all_the_time_that_passed_and_drop_the_rest()
    {
        foreach (var type in new[] { TriggerType.OncePer200MsGameTime, TriggerType.OncePerSecondGameTime, TriggerType.OncePerSecondRealTime })
            _ticks.Subscribe(time => _calls.Add($"{type} {time:0.0}"), SubscriptionOrigin.System, type);

        for (var frame = 0; frame < 3; frame++)
            _ticks.Tick(0.3f);
        // Each 0.3 s frame exceeds 200 ms, so that list runs every time; the one-second lists have
        // only 0.9 s so far.
        Assert.Equal(Enumerable.Repeat("OncePer200MsGameTime 0.3", 3), _calls);

        _calls.Clear();
        _ticks.Tick(0.9f);
        // The one-second lists now hold 0.9 + 0.9 = 1.8 s and run once with all of it, not once
        // per full second.
        Assert.Equal(["OncePerSecondRealTime 1.8", "OncePer200MsGameTime 0.9", "OncePerSecondGameTime 1.8"], _calls);

        _calls.Clear();
        // Had the 200 ms list kept the 0.1 s left over from 0.9, these 0.15 s would bring it to
        // 0.25 and it would run.
        _ticks.Tick(0.1f);
        _ticks.Tick(0.05f);
        Assert.Empty(_calls);
    }

    /// <summary>
    /// Each row has a name, the change that "c" makes when called, and the calls expected in this
    /// frame and the next. The walk goes d, c, b, a, so a removed "d" was already called, while a
    /// removed "a" is no longer reached. An added "e" waits for the next frame. An exception
    /// neither ends the walk nor unsubscribes "c".
    /// </summary>
    public static readonly TheoryData<string, Action<TickProviderTests>, string[], string[]> ChangesInAWalk = new()
    {
        { "removes an earlier one", test => test.Remove("a"), ["d", "c", "b"], ["d", "c", "b"] },
        { "removes itself", test => test.Remove("c"), ["d", "c", "b", "a"], ["d", "b", "a"] },
        { "removes one that was called", test => test.Remove("d"), ["d", "c", "b", "a"], ["c", "b", "a"] },
        { "removes the rest", test => test.Remove("a", "b", "d"), ["d", "c"], ["c"] },
        { "adds one", test => test.Add("e"), ["d", "c", "b", "a"], ["e", "d", "c", "b", "a"] },
        { "removes all", test => test._ticks.ClearAllSubscriptionsWithOrigin(SubscriptionOrigin.Zone), ["d", "c"], [] },
        { "throws", _ => throw new InvalidOperationException(), ["d", "c", "b", "a"], ["d", "c", "b", "a"] },
    };

    /// <summary>
    /// The rows hold delegates, which xunit cannot serialise, so they are enumerated when the test
    /// runs.
    /// </summary>
    [Theory, MemberData(nameof(ChangesInAWalk), DisableDiscoveryEnumeration = true)]
    public void Every_callback_that_stays_is_called_once(
        string whatOneDoes, Action<TickProviderTests> change, string[] first, string[] second)
    {
        Add("a", "b");
        // Set before Add, whose TryAdd keeps an existing entry, so "c" gets this changing callback
        // instead of the plain one.
        _callbacks["c"] = _ =>
        {
            _calls.Add("c");
            change(this);
        };
        Add("c", "d");

        _ticks.Tick(0.1f);
        Assert.True(first.SequenceEqual(_calls), $"{whatOneDoes}: {string.Join(' ', _calls)}");

        _calls.Clear();
        _ticks.Tick(0.1f);
        Assert.True(second.SequenceEqual(_calls), $"{whatOneDoes}, second frame: {string.Join(' ', _calls)}");
    }

    [Fact]
    public void Delayed_actions_run_once_newest_first_before_older_subscriptions()
    {
        _ticks.Subscribe(_ => _calls.Add("old"), SubscriptionOrigin.System, TriggerType.OncePerLateUpdate);
        _ticks.TriggerDelayed(() => _calls.Add("a"));
        _ticks.TriggerDelayed(() =>
        {
            _calls.Add("b");
            // Scheduled during the walk, this must wait for the next late update, where it is the
            // newest and runs before "old".
            _ticks.TriggerDelayed(() => _calls.Add("next frame"));
        });
        _ticks.TriggerDelayed(() => _calls.Add("zone"), SubscriptionOrigin.Zone);
        _ticks.ClearAllSubscriptionsWithOrigin(SubscriptionOrigin.Zone);

        _ticks.LateUpdateTick();
        Assert.Equal(["b", "a", "old"], _calls);

        _calls.Clear();
        _ticks.LateUpdateTick();
        Assert.Equal(["next frame", "old"], _calls);
    }

    [Fact]
    public void A_callback_ticks_in_one_way_only()
    {
        Add("a");
        Assert.Throws<ArgumentException>(() => _ticks.Subscribe(_callbacks["a"], SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdate));

        // With the wrong type the callback only loses its owner, and is removed by the next clean-up.
        _ticks.Unsubscribe(_callbacks["a"], TriggerType.OncePerLateUpdate);
        _ticks.Tick(0.1f);
        Assert.Equal(["a"], _calls);
        // The callback was subscribed for Zone, yet clearing System removes it, since it no longer
        // has an owner.
        _ticks.ClearAllSubscriptionsWithOrigin(SubscriptionOrigin.System);
        _ticks.Tick(0.1f);
        Assert.Equal(["a"], _calls);
    }

    [Fact]
    public void A_tick_allocates_nothing()
    {
        // Each Crop gives a distinct delegate, so these are 1000 separate subscriptions.
        for (var i = 0; i < 1000; i++)
            _ticks.Subscribe(new Crop().Grow, SubscriptionOrigin.Zone);
        // A first tick gets one-time work out of the way before allocations are measured.
        _ticks.Tick(0.1f);

        var before = GC.GetAllocatedBytesForCurrentThread();
        _ticks.Tick(0.1f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Add(params string[] names)
    {
        foreach (var name in names)
        {
            _callbacks.TryAdd(name, _ => _calls.Add(name));
            _ticks.Subscribe(_callbacks[name], SubscriptionOrigin.Zone);
        }
    }

    private void Remove(params string[] names)
    {
        foreach (var name in names)
            _ticks.Unsubscribe(_callbacks[name]);
    }

    private sealed class Crop
    {
        private float _age;

        public void Grow(float seconds) => _age += seconds;
    }
}
