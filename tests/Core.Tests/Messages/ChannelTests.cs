/*
 * Checks in which order a channel calls its subscribers and what happens when subscriptions
 * change, a callback throws or the channel is muted. xUnit creates the class anew for each test,
 * so a test starts with a fresh channel and an empty call list. Callbacks add a word to that list,
 * and the test compares it with the expected words once Publish has returned.
 */
namespace Pallmere.Core.Tests.Messages;

[Collection(LogRecorder.Tests)]
public sealed class ChannelTests
{
    private readonly CoreDefaultChannel _channel = new();
    private readonly List<string> _calls = [];
    /// <summary>
    /// Remove has to pass the same delegate that Add has subscribed. A lambda created again would
    /// not be equal to it, so each one is kept here under its name.
    /// </summary>
    private readonly Dictionary<string, Action<Sown>> _callbacks = [];

    private interface IHarvest : IMessage;

    private record struct Harvested(int Amount) : IHarvest;

    private record struct Sown : IMessage;

    [Fact]
    public void A_message_reaches_the_subscribers_of_its_own_type_in_order()
    {
        _channel.Subscribe<Harvested>(message => _calls.Add($"first {message.Amount}"));
        _channel.Subscribe<Harvested>(message => _calls.Add($"second {message.Amount}"));
        // Harvested implements IHarvest, yet this callback stays silent: the channel goes by the
        // exact type of the message.
        _channel.Subscribe<IHarvest>(_ => _calls.Add("base"));
        _channel.Subscribe<Sown>(_ => _calls.Add("other"));

        _channel.Publish(new Harvested(3));

        Assert.Equal(["first 3", "second 3"], _calls);
    }

    [Fact]
    public void Subscribing_twice_counts_once()
    {
        _channel.Subscribe<Sown>(OnSown);
        // Both conversions of OnSown yield equal delegates, with the same target and method, so
        // the second one counts as a duplicate.
        _channel.Subscribe<Sown>(OnSown);
        _channel.Publish(new Sown());
        Assert.Single(_calls);

        _channel.Unsubscribe<Sown>(OnSown);
        _channel.Publish(new Sown());
        Assert.Single(_calls);
    }

    [Fact]
    public void A_new_subscriber_takes_the_place_that_was_vacated_last()
    {
        foreach (var name in new[] { "a", "b", "c" })
            _channel.Subscribe<Sown>(_ => _calls.Add(name), name);
        // The place of c is free first, then that of a. So d takes the place of a, e that of c,
        // and f, with no gap left, goes to the end.
        _channel.UnsubscribeAll("c");
        _channel.UnsubscribeAll("a");
        foreach (var name in new[] { "d", "e", "f" })
            _channel.Subscribe<Sown>(_ => _calls.Add(name), name);

        _channel.Publish(new Sown());

        Assert.Equal(["d", "b", "e", "f"], _calls);
    }

    public static readonly TheoryData<string, Action<ChannelTests>, string[]> ChangesWhilePublishing = new()
    {
        { "a subscriber that comes waits for the next publish", test => test.Add("c"), ["a", "b"] },
        { "a callback of a subscriber not yet reached is called", test => test.Add("b", "b2"), ["a", "b", "b2"] },
        { "a callback removed before it is reached isn't called", test => test.Remove("b"), ["a"] },
        { "a subscriber that leaves as a whole is still called", test => test._channel.UnsubscribeAll("b"), ["a", "b"] },
        { "clearing everything lets the publish end", test => test._channel.ClearAllChannelSubscriptions(), ["a", "b"] },
    };

    [Theory, MemberData(nameof(ChangesWhilePublishing), DisableDiscoveryEnumeration = true)]
    public void Subscriptions_may_change_while_a_message_is_published(string rule, Action<ChannelTests> change, string[] calls)
    {
        // This callback is subscribed before a and b, so the change happens while both still wait
        // for their turn.
        _channel.Subscribe<Sown>(_ => change(this), "first");
        Add("a");
        Add("b");

        _channel.Publish(new Sown());

        Assert.True(calls.SequenceEqual(_calls), $"{rule}: {string.Join(' ', _calls)}");
    }

    [Fact]
    public void Errors_are_logged_after_everybody_was_called()
    {
        using var log = new LogRecorder();
        var problem = new InvalidOperationException();
        var message = new Harvested(1);
        _channel.Subscribe<Harvested>(_ => throw problem, "a");
        _channel.Subscribe<Harvested>(_ => _calls.Add("a"), "a");
        // The count is read when the callback runs. Zero means that the error thrown earlier by a
        // has not reached the log yet.
        _channel.Subscribe<Harvested>(_ => _calls.Add($"b, {log.Lines.Count} logged"), "b");
        _channel.WatchAll(_ => _channel.UnWatchAll("changes watchers"), "changes watchers");
        _channel.WatchAll(watched => _calls.Add($"{watched}, {log.Lines.Count} logged"), "watcher");

        _channel.Publish(message);

        Assert.Equal(["a", "b, 0 logged", $"{message}, 0 logged"], _calls);
        Assert.Equal([(CoreLoggerMessageBus.MessageBus_General, problem, message)], log.Lines);
    }

    [Fact]
    public void Mute_counts_and_never_goes_below_zero()
    {
        _channel.Subscribe<Sown>(OnSown);
        // The count stays at 0 here and then goes 1, 2, 1, so the channel is still muted. Had it
        // dropped to -1, it would be back at 0 and the message would get through.
        _channel.Unmute();
        _channel.Mute();
        _channel.Mute();
        _channel.Unmute();
        _channel.Publish(new Sown());
        Assert.Empty(_calls);

        _channel.Unmute();
        _channel.Publish(new Sown());
        Assert.Single(_calls);
    }

    [Fact]
    public void A_static_function_needs_a_subscriber()
    {
        // A delegate of a static method has no Target that could serve as the subscriber, so one
        // has to be passed.
        Assert.Throws<NotSupportedException>(() => _channel.Subscribe<Sown>(OnSownStatic));
        _channel.Subscribe<Sown>(OnSownStatic, this);
    }

    [Fact]
    public void History_replays_what_was_published_while_muted()
    {
        var channel = new CoreHistoryChannel();
        channel.Mute();
        channel.Publish(new Harvested(1));
        channel.Publish(new Harvested(2));
        channel.Unmute();

        channel.SubscribeWithHistory<Harvested>(message => _calls.Add($"{message.Amount}"));
        channel.Publish(new Harvested(3));

        Assert.Equal(["1", "2", "3"], _calls);
    }

    private static void OnSownStatic(Sown message)
    {
    }

    private void OnSown(Sown message) => _calls.Add("sown");

    private void Add(string subscriber, string? call = null) => _channel.Subscribe<Sown>(CallbackOf(call ?? subscriber), subscriber);

    private void Remove(string subscriber) => _channel.Unsubscribe<Sown>(CallbackOf(subscriber), subscriber);

    private Action<Sown> CallbackOf(string call) => _callbacks.TryGetValue(call, out var callback)
        ? callback
        : _callbacks[call] = _ => _calls.Add(call);
}
