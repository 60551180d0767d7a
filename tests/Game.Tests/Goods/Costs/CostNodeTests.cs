/*
 * Checks which events lead from showing a cost to the interaction behind it. Toll supplies the
 * abstract parts of BaseCostInteractionStateChart and records what the chart asks of it, while two
 * probes take the places of its child nodes. Each case starts with the node spawned and the costs
 * shown, performs one deed, and reads the outcome from the probe and the flags.
 */
namespace Pallmere.Game.Tests;

public sealed class CostNodeTests : ObjectStage
{
    private static readonly EntityId Other = new(43);

    private readonly Probe _showCosts;
    private readonly Probe _interaction;
    private readonly Toll _node;
    /// <summary>
    /// The selection service reads this field whenever it is asked, so a test can change the
    /// selection after the node has been spawned.
    /// </summary>
    private EntityId _selected = Id;

    public CostNodeTests()
    {
        Services.Add(Answers.Of<IWorldObjectSelectionService>(("IsSelected", asked => _selected.Equals(asked[0]))));
        (_showCosts, _interaction) = (NewProbe("costs"), NewProbe("interaction"));
        Spawn(_node = new Toll { ShowCosts = _showCosts, Interaction = _interaction });
    }

    /// <summary>
    /// A confirmation counts only if it names this object and this object is selected. If another
    /// is selected it is ignored and the costs stay; if it names another, the costs are hidden. A
    /// deselection matters only when it names this object.
    /// </summary>
    [Theory]
    [InlineData("click", true, "paid")]
    [InlineData("bubble", true, "paid")]
    [InlineData("bubble", false, "refused")]
    [InlineData("bubble while another is selected", true, "shown")]
    [InlineData("another's bubble", true, "hidden")]
    [InlineData("click on another", true, "hidden")]
    [InlineData("deselection", true, "hidden")]
    [InlineData("another's deselection", true, "shown")]
    public void Only_the_word_for_the_selected_object_leads_to_the_interaction(string deed, bool canPay, string outcome)
    {
        var closed = Heard<CloseInfoPanelEvent>();
        _node.CanPay = canPay;
        // The wording of the deed steers the test: the ending "selected" selects the other object,
        // and the beginning "another" makes it the subject of the event. "click on another"
        // matches neither and has its own branch below, so new cases must be worded with care.
        _selected = deed.EndsWith("selected", StringComparison.Ordinal) ? Other : Id;
        var subject = deed.StartsWith("another", StringComparison.Ordinal) ? Other : Id;
        if (deed == "click")
            _showCosts.End(isSuccess: true);
        else if (deed == "click on another")
            Hub.Publish(new ClickedOnWorldObjectEvent(Other, null!));
        else if (deed.Contains("bubble"))
            Hub.Publish(new CostOverlayDeductionConfirmedEvent(subject));
        else
            Hub.Publish(new WorldObjectDeselectedEvent(subject));

        // The order of these checks matters: an active interaction outranks the flags, and a
        // refusal is reported whether or not the overlay is still shown.
        Assert.Equal(outcome, _interaction.IsActive ? "paid" : _node.WasRefused ? "refused" : _node.IsShown ? "shown" : "hidden");
        Assert.Equal(outcome is "paid" or "shown", _node.IsActive);
        // The panel is told to close once when the costs are paid or hidden, but not after a
        // refusal, nor while the costs stay in view.
        Assert.Equal(outcome is "paid" or "hidden" ? 1 : 0, closed.Count);
    }

    /// <summary>
    /// The flags change only through calls from the base class, so they show what the chart did and
    /// not what the test set. CanPay is the one input and must be set before the deed.
    /// </summary>
    private sealed class Toll : BaseCostInteractionStateChart
    {
        public bool CanPay { get; set; }

        public bool IsShown { get; private set; }

        public bool WasRefused { get; private set; }

        protected override void ShowCostOverlay() => IsShown = true;

        protected override void HideCostOverlay() => IsShown = false;

        protected override bool CanPayCosts() => CanPay;

        protected override void PublishCannotPayCostsEvent() => WasRefused = true;
    }
}
