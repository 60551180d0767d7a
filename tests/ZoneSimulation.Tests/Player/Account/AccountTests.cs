/*
 * Drives two kinds of player messages through actions on a World: the support tool's badge and the
 * decisions on affront reports. Results are read back through the simulation's info objects and
 * the player's state, and for the badge also through its published events.
 */
using Modules.ZoneSimulation.Actions.Affront;
using Modules.ZoneSimulation.Actions.Support;

namespace Pallmere.ZoneSimulation.Tests.Account;

public class AccountTests
{
    private readonly World _world = new();

    [Fact]
    public void The_support_badge_is_told_even_when_it_stays()
    {
        _world.Execute(new ZoneMarkSupportToolBadgeAction());
        // The badge is already on here, yet the event goes out again, so the list below holds true
        // twice.
        _world.Execute(new ZoneMarkSupportToolBadgeAction());
        Assert.True(_world.Simulation.AccountInfo.HasUnseenSupportToolMessage());

        _world.Execute(new ZoneMarkSupportToolBadgeSeenAction());
        Assert.False(_world.Player.HasUnseenSupportToolMessage);
        Assert.Equal([new(true), new(true), new(false)], _world.Published<SupportToolMessageBadgeChangedEvent>());
    }

    [Fact]
    public void The_newest_decision_is_shown_once()
    {
        var decisions = _world.Simulation.AffrontReportDecisionMessageInfo;
        _world.Execute(new ZoneEnqueueAffrontReportDecisionMessageAction { Message = "warned" });
        _world.Execute(new ZoneEnqueueAffrontReportDecisionMessageAction { Message = "muted" });

        Assert.True(decisions.HasAffrontReportDecisionMessage());
        Assert.Equal("muted", decisions.GetAffrontReportDecisionMessage());
        // Reading uses the message up: the second read gives null, and "warned", replaced by
        // "muted", does not come back.
        Assert.Null(decisions.GetAffrontReportDecisionMessage());

        // Acknowledged without being read; the info is fetched anew after Reload, so the stored
        // state has to be clear as well.
        _world.Execute(new ZoneEnqueueAffrontReportDecisionMessageAction { Message = "muted" });
        _world.Execute(new ZoneAcknowledgeReportDecisionMessageAction());
        _world.Reload();
        Assert.False(_world.Simulation.AffrontReportDecisionMessageInfo.HasAffrontReportDecisionMessage());
    }
}
