/*
 * Checks the progress texts, claim buttons, arrows and layout of MilestoneRewardsView. Show builds
 * the view over an info object whose answers read _milestones, _unclaimed and _progress anew at
 * each call. A test therefore sets the fields before Show, or changes them later and publishes a
 * progress event. Gifts returns the spawned gift views, which the tests match to the milestones by
 * position.
 */
namespace Pallmere.Game.Tests;

public sealed class MilestoneRewardsViewTests : WidgetStage
{
    private static readonly EntityId System = new(7);

    /// <summary>
    /// Ids run from 101 to 104 and requirements from 1500 to 6000 in steps of 1500.
    /// </summary>
    private readonly List<ZoneMilestoneEntryConfig> _milestones =
        [.. Enumerable.Range(1, 4).Select(i => new ZoneMilestoneEntryConfig { EntityId = new(100 + i), ProgressRequirement = 1500 * i })];

    private readonly List<EntityId> _unclaimed = [];
    private uint _progress;

    /// <summary>
    /// Progress of exactly 1500 still counts on the first gift. With 3200 two gifts are passed, so
    /// the third reads 3200/4500. Beyond the last requirement the last gift goes on counting,
    /// uncapped, as 7000/6000.
    /// </summary>
    [Theory]
    [InlineData(0, "0/1500 3000 4500 6000")]
    [InlineData(1500, "1500/1500 3000 4500 6000")]
    [InlineData(3200, "1500 3000 3200/4500 6000")]
    [InlineData(6000, "1500 3000 4500 6000")]
    [InlineData(7000, "1500 3000 4500 7000/6000")]
    public void The_gift_that_comes_next_counts_the_progress(uint progress, string texts) =>
        Assert.Equal(texts, string.Join(' ', Gifts(Show(progress)).Select(gift => gift.Requirement.Text)));

    [Fact]
    public void The_left_arrow_leads_back_to_the_gift_that_waits_and_a_click_claims_it()
    {
        _unclaimed.Add(_milestones[0].EntityId);
        var view = Show(progress: 5000);
        var claims = new List<ZoneClaimMilestoneRewardAction>();
        Hub.Subscribe<ZoneClaimMilestoneRewardAction>(claims.Add, claims);
        // With 5000 the first three gifts are reached. The first is unclaimed and has a button
        // instead of a tick, the next two are ticked, and the fourth has neither.
        Assert.Equal([true, false, false, false], Gifts(view).Select(gift => gift.ClaimButton.SceneObject.ActiveSelf));
        Assert.Equal([false, true, true, false], Gifts(view).Select(gift => gift.DoneTick.ActiveSelf));
        Assert.True(view.LeftButtonGiftIndicator.ActiveSelf && view.LeftButton.SceneObject.ActiveSelf);
        // The bar opens scrolled past the waiting gift, which gives the left arrow something to
        // lead back to.
        Assert.False(view.BarScrollRect.Shows(Gifts(view)[0].ClaimButton.Rectangle));

        view.LeftButton.Clicked.Raise();
        Pass(1);
        Assert.True(view.BarScrollRect.Shows(Gifts(view)[0].ClaimButton.Rectangle));
        Gifts(view)[0].ClaimButton.Clicked.Raise();
        // Single throws on a second entry, so one click must publish exactly one claim.
        Assert.Equal((System, _milestones[0].EntityId), claims.Select(claim => (claim.SystemId, claim.MilestoneId)).Single());

        view.RightButton.Clicked.Raise();
        Pass(1);
        Assert.False(view.RightButton.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_bar_grows_until_close_gifts_lie_side_by_side()
    {
        // Leaves only 300 between the first two gifts, against 1500 before. The bar has to stretch
        // until that gap is one gift wide.
        _milestones[1] = _milestones[1] with { ProgressRequirement = 1800 };
        var gifts = Gifts(Show(progress: 6000)).ConvertAll(static gift => (Rectangle)gift.Transform);
        Assert.Equal(gifts[0].Size.X, gifts[1].LocalPosition.X - gifts[0].LocalPosition.X, 0.5f);
    }

    [Fact]
    public void Gifts_can_be_claimed_one_after_the_other_as_the_fill_passes_them()
    {
        var view = Show(progress: 0);
        var ready = new List<int>();
        _unclaimed.AddRange(_milestones[..2].Select(milestone => milestone.EntityId));
        _progress = 3200;
        Hub.Publish(new ZoneMilestoneRewardProgressChangeEvent { SystemId = System });
        // Each count is taken before its frame passes, so the first one shows the state right
        // after the event. A jump from 0 to 2 ready gifts would leave out the 1 and fail.
        for (var frame = 0; frame < 30; frame++)
        {
            ready.Add(Gifts(view).Count(gift => gift.ClaimButton.SceneObject.ActiveSelf));
            Pass();
        }

        Assert.Equal([0, 1, 2], ready.Distinct());
        Assert.Equal("3200/4500", Gifts(view)[2].Requirement.Text);
    }

    private static List<MilestoneRewardView> Gifts(MilestoneRewardsView view) =>
        [.. view.MilestoneRewardsPool.SpawnedItems.Cast<MilestoneRewardView>()];

    private MilestoneRewardsView Show(uint progress)
    {
        _progress = progress;
        var info = Answers.Of<IZoneMilestoneRewardsInfo>(
            ("GetAllMilestones", _ => _milestones), ("GetCurrentProgress", _ => _progress), ("GetUnclaimedMilestones", _ => _unclaimed));
        // The info has to be registered before the view is made and given its event id. The second
        // that passes afterwards lets the bar settle before a test reads it.
        Services.Add(new InfoService { Player = Answers.Of<IZonePlayerInfo>(("MilestoneRewardsInfo", _ => info)) });
        var view = Make<MilestoneRewardsView>("<Column width='900'><Use template='MilestoneRewards' /></Column>");
        view.SetEventId(System);
        Pass(1);
        return view;
    }
}
