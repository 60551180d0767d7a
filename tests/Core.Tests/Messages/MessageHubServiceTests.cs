/*
 * Checks how the hub hands out ids and passes messages on to its channels, here the main channel
 * it is built with and one that is constructed with the hub.
 */
namespace Pallmere.Core.Tests.Messages;

public sealed class MessageHubServiceTests
{
    private readonly MessageHubService _hub = new(new CoreMessageHubMainChannel());
    private readonly List<string> _calls = [];

    private record struct Sown : IMessage;

    [Fact]
    public void Channels_and_unique_ids_are_numbered_together()
    {
        Assert.Equal(1, _hub.GetNextUniqueId());
        // The main channel has 0 and the unique id took 1, so the next channel gets 2 and no
        // channel answers to 1.
        Assert.Equal(2, new CoreDefaultChannel(_hub).Id);
        Assert.True(_hub.ChannelExists(0));
        Assert.False(_hub.ChannelExists(1));
    }

    [Fact]
    public void Publishing_reaches_all_channels_or_the_one_that_is_named()
    {
        var side = new CoreDefaultChannel(_hub).Id;
        _hub.Subscribe<Sown>(_ => _calls.Add("main"), this);
        _hub.Subscribe<Sown>(_ => _calls.Add("side"), side, this);

        _hub.Publish(new Sown());
        _hub.Publish(new Sown(), side);
        // Without a channel, Mute silences the main one alone, so the next publish adds just one
        // more side.
        _hub.Mute();
        _hub.Publish(new Sown());
        Assert.Equal(["main", "side", "side", "side"], _calls);

        _hub.UnsubscribeAll(this);
        _hub.Publish(new Sown(), side);
        Assert.Equal(4, _calls.Count);
    }

    [Fact]
    public void An_unknown_channel_is_named_in_the_error()
    {
        var error = Assert.Throws<ChannelDoesNotExistsException>(() => _hub.Publish(new Sown(), 7));
        Assert.Equal("Channel: 7 is not registered yet. Call RegisterChannel(\"7\") first!", error.Message);
    }
}
