/*
 * Opening looks up the content for the current display point and then either calls the subclass's
 * Show or closes the view at the end of the frame. Subclasses finish through ExecuteAndClose or
 * Decline, which tell the CRM service about the outcome before they call CloseView. Closing
 * removes the timeout and the message subscriptions, so subclasses don't clean these up
 * themselves.
 */
namespace Pallmere.Game.Shop;

/// <summary>
/// The base class of screens that show the campaigns' content for the current display point. The screen closes if there is none.
/// </summary>
public abstract class CampaignView<TModel> : GameUiView
    where TModel : class, IContentModel
{
    [Install] public ICRMServiceWrapper CRMServiceWrapper = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITickProvider TickProvider = null!;

    private TimedTask _timeoutTask;

    protected TModel Content { get; private set; } = null!;

    protected string DisplayPoint { get; private set; } = "";

    protected abstract void Show();

    protected sealed override void OnOpeningView()
    {
        DisplayPoint = CRMServiceWrapper.CurrentDisplayPoint;
        // The cast also gives null for content of another kind than TModel, so the screen then
        // closes as if there were none.
        Content = (CRMServiceWrapper.GetContentForDisplayPoint(DisplayPoint) as TModel)!;
        Visible = Content != null;
        if (Content == null)
            AtEndOfFrame(CloseView);
        else
            Show();
    }

    protected override void OnClosingView()
    {
        TimedTaskService.RemoveTask(ref _timeoutTask);
        MessageHub.UnsubscribeAll(this);
    }

    protected void AtEndOfFrame(Action action) => TickProvider.TriggerDelayed(() =>
    {
        // The view may be closed or destroyed before the delayed call runs, and the action is then
        // dropped.
        if (this.IsAlive() && IsOpen)
            action();
    }, SubscriptionOrigin.Zone);

    /// <summary>Starts a timeout, which ends when the screen closes.</summary>
    protected void StartTimeout(float seconds, Action expired) => _timeoutTask = TimedTaskService.AddTask(seconds, _ => expired());

    protected void RequestOffers() => MessageHub.Publish(new RequestShopOffersAction(IsBlockingShopUiUntilResponse: true));

    protected void ExecuteAndClose(CtaContentVO? callToAction)
    {
        CRMServiceWrapper.ExecuteAction(Content.TargetId, callToAction);
        CloseView();
    }

    protected void Decline()
    {
        if (Content != null)
            CRMServiceWrapper.DeclineCRMOffer(Content, DisplayPoint);
        CloseView();
    }
}
