/*
 * Checks how the interaction queue shares clicks between the player and one party member. The
 * constructor starts the queue and registers the helper; a click then writes to a shared log when
 * it is executed or aborted, and the tests compare the log's order.
 */
namespace Pallmere.Game.Tests;

public sealed class InteractionQueueTests : UiStage
{
    private readonly PlayerControlLayer _player = new();
    private readonly PlayerControlLayer _helper = new();
    private readonly InteractionQueueService _queue;
    private readonly List<string> _log = [];

    public InteractionQueueTests()
    {
        _queue = new InteractionQueueService { PlayerControlLayer = _player, MessageHub = Hub };
        _queue.Start();
        _queue.RegisterAdventureNpc(_helper);
    }

    [Fact]
    public void Single_clicks_go_to_the_player_and_the_party_in_turn()
    {
        foreach (var (name, playerOnly) in new[] { ("a", false), ("walk", true), ("b", false), ("c", false) })
            ClickAndFinish(name, playerOnly);
        // After "player c" the turn would be the helper's; the stage switch gives it back to the
        // player.
        Hub.Publish(new ZoneStageSwitchedEvent());
        ClickAndFinish("d");
        Assert.Equal(["player a", "player walk", "helper b", "player c", "player d"], _log);
    }

    [Fact]
    public void A_click_that_waits_for_the_player_goes_to_the_party_when_another_one_comes()
    {
        Click("walk", playerOnly: true);
        Click("a");
        Assert.Equal(["player walk"], _log);
        // "a" waits for the busy player until "b" comes, then passes to the helper; "b" waits in
        // its place and runs once the player is done.
        Click("b");
        _queue.NotifyInteractionComplete(_player);
        Assert.Equal(["player walk", "helper a", "player b"], _log);
    }

    [Fact]
    public void Cancelling_aborts_the_newest_first_and_removing_aborts_nothing()
    {
        // With the party off, "a" occupies the player and the others queue up behind it.
        _queue.SetPartyEnabled(false);
        Click("a");
        var removed = Click("b");
        Click("c");
        Click("d");
        _queue.RemoveInteraction(removed);
        _queue.CancelCurrentActionAndClearInteractionQueue();
        Assert.Equal(["player a", "abort d", "abort c", "abort a"], _log);
        Assert.False(_queue.HasQueuedInteractions());
    }

    /// <summary>
    /// The returned delegate is the handle that RemoveInteraction takes, so a caller must pass on
    /// this same instance.
    /// </summary>
    private Action<AbstractControlLayer> Click(string name, bool playerOnly = false)
    {
        Action<AbstractControlLayer> execute = agent => _log.Add($"{(agent == _player ? "player" : "helper")} {name}");
        _queue.ScheduleInteraction(execute, () => _log.Add($"abort {name}"), playerOnly);
        return execute;
    }

    private void ClickAndFinish(string name, bool playerOnly = false) => _queue.RemoveInteraction(Click(name, playerOnly));
}
