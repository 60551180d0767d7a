/*
 * Checks to whom and in what order MessageHub delivers: direct and deferred messages,
 * subscriptions for once, and subscriptions to any message or to a base type. The hub must be
 * started before it is used, and deferred messages wait for the tick provider, which the tests
 * drive by hand. Subscriptions belong to a subscriber object, by which they are later removed.
 */
namespace Pallmere.Shared.Tests.Messages;

using Modules.Services.MessageHub;

public sealed class MessageHubTests
{
    private readonly TickProvider _ticks = new();
    private readonly MessageHub _hub;
    private readonly List<string> _calls = [];

    public MessageHubTests()
    {
        _hub = new MessageHub { TickProvider = _ticks };
        _hub.Start();
    }

    private interface IHarvest : IMessage;

    private record struct Harvested(int Amount) : IHarvest;

    private record struct Sown : IMessage;

    [Fact]
    public void Deferred_messages_go_out_in_the_late_update_newest_first()
    {
        _hub.Subscribe<Harvested>(message => _calls.Add($"{message.Amount}"));
        _hub.PublishDeferred(new Harvested(1));
        _hub.PublishDeferred(new Harvested(2));
        Assert.Empty(_calls);

        // The first tick delivers both messages; the second shows that they were taken from the
        // queue and don't go out again.
        _ticks.LateUpdateTick();
        _ticks.LateUpdateTick();
        Assert.Equal(["2", "1"], _calls);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_subscription_for_once_is_gone_before_it_calls_back(bool ofOneSubscriber)
    {
        _hub.SubscribeOnce<Harvested>(Again, this);
        // The two subscriptions belong to one subscriber or to two, and the result must be the
        // same.
        _hub.SubscribeOnce<Harvested>(Again, ofOneSubscriber ? this : null);
        _hub.Publish(new Harvested(1));
        _hub.Publish(new Harvested(2));
        Assert.Equal(["1", "3"], _calls);

        void Again(Harvested message)
        {
            _calls.Add($"{message.Amount}");
            // Publishing 1 removes the first subscription and notes "1"; the nested 3 then reaches
            // the second one, which is removed too. So neither the rest of the outer delivery nor
            // message 2 finds a subscriber.
            if (_calls.Count == 1)
                _hub.Publish(new Harvested(3));
        }
    }

    [Fact]
    public void Base_types_and_any_messages_have_subscribers_of_their_own()
    {
        // Subscribed in the name of _calls, not of this, so that removing the subscriptions of
        // this leaves it in place.
        _hub.Subscribe<Harvested>(_ => _calls.Add("own type"), _calls);
        _hub.SubscribeToAnyMessage(type => _calls.Add($"any {type.Name}"), this);
        _hub.SubscribeToAnyMessageOfType<IHarvest>(message => _calls.Add($"harvest {message}"), this);
        // One subscriber can't subscribe to any message twice.
        Assert.Throws<ArgumentException>(() => _hub.SubscribeToAnyMessage(_ => { }, this));

        _hub.Publish(new Harvested(4));
        Assert.Equal(["own type", "any Harvested", "harvest Harvested { Amount = 4 }"], _calls);

        _calls.Clear();
        // Subscriptions to any message outlast UnsubscribeAll, as "any Sown" shows; they need the
        // two calls further down.
        _hub.UnsubscribeAll(this);
        _hub.Publish(new Sown());
        Assert.Equal(["any Sown"], _calls);

        _calls.Clear();
        Assert.True(_hub.UnsubscribeAnyMessage(this));
        Assert.True(_hub.UnsubscribeAnyMessageOfType<IHarvest>(this));
        Assert.False(_hub.UnsubscribeAnyMessageOfType<IHarvest>(this));
        _hub.Publish(new Harvested(5));
        Assert.Equal(["own type"], _calls);
    }

    [Fact]
    public void An_any_message_subscribers_error_reaches_the_publisher()
    {
        _hub.Subscribe<Sown>(_ => _calls.Add("own type"));
        _hub.SubscribeToAnyMessage(_ => throw new InvalidOperationException());
        _hub.SubscribeToAnyMessageOfType<IMessage>(_ => _calls.Add("of type"));

        // The message's own subscribers come first, so "own type" is noted. The error then ends
        // the delivery before the base type's subscriber has its turn.
        Assert.Throws<InvalidOperationException>(() => _hub.Publish(new Sown()));
        Assert.Equal(["own type"], _calls);
    }

    [Fact]
    public void A_restart_forgets_all_subscriptions()
    {
        _hub.Subscribe<Sown>(_ => _calls.Add("sown"));
        // A stopped hub refuses to publish, and starting it again doesn't bring the old
        // subscription back.
        _hub.Stop();
        Assert.Throws<ServiceNotActiveStateException>(() => _hub.Publish(new Sown()));
        _hub.Start();
        _hub.Publish(new Sown());
        Assert.Empty(_calls);
    }
}
