/*
 * Lets the pass popup open without data: it then picks the pass whose reminder is due and builds
 * the offer data by which the base class finds that pass. Afterwards it marks the reminder as
 * shown and writes the time left into the headline.
 */
namespace Pallmere.Game.Events;

/// <summary>Reminds the player of the pass. It opens by itself.</summary>
public sealed class EventPassReminderPopupView : BuyEventPassPopupView
{
    [Install] public ITimedReminderService TimedReminderService = null!;
    [UiRef] public LocalizedMeshText Headline = null!;

    public override void SetInitialData(IUiData? data)
    {
        if (data == null && TimedReminderService.GetNextEventPassReminderId() is { IsValid: true } due)
            data = new SingleShopOfferUiData(Passes.GetEventPassOfferId(due));
        base.SetInitialData(data);
        if (!EventPassId.IsValid)
            return;
        TimedReminderService.MarkEventPassReminderPopupAsShown(EventPassId);
        // The base method closes the popup if the pass can't be bought. The reminder counts as
        // shown even then, but the headline is skipped.
        if (!IsOpen)
            return;

        var days = TimeLeft.Days;
        var hours = TimeLeft.Hours;
        // 2 days and 5 hours give 2 with the unit for days; 0 days and 5 hours give 5 with the
        // unit for hours.
        var (count, unit) = days >= 1 ? (days, "ui.DateTime.daysLong") : (hours, "ui.DateTime.hoursLong");
        Headline.SetParameters(count, Loca.GetPluralText(unit, count));
    }
}
