/*
 * Shows the price of a product and passes the chosen outcome to a callback as text, or null if the
 * screen closes without a choice. SetInitialData must supply the data, because it stores the
 * callback that the buttons use.
 */
namespace Pallmere.Game.Shop;

/// <summary>Asks how a purchase in the test store should end. Closing the screen cancels the purchase.</summary>
public sealed class TestStoreView : GameUiView
{
    [UiRef] public Label PriceText = null!;
    [UiRef] public Button PayButton = null!;
    [UiRef] public Button PayLaterButton = null!;
    [UiRef] public Button DeclineButton = null!;
    [UiRef] public Button DeclineLaterButton = null!;

    private Action<string?>? _answer;

    public override void SetInitialData(IUiData? data)
    {
        (var product, _answer) = (Data)data!;
        PriceText.Text = product.LocalizedPrice ?? "";
    }

    protected override void OnLoaded()
    {
        Bind(PayButton, "successful");
        Bind(PayLaterButton, "successful-slow");
        Bind(DeclineButton, "failed");
        Bind(DeclineLaterButton, "failed-slow");

        void Bind(Button button, string name) => button.Clicked.Add(() =>
        {
            Answer(name);
            Close();
        });
    }

    protected override void OnClosingView() => Answer(null);

    /// <summary>
    /// Answers only once. The field is emptied before the call, so after "failed" the null from
    /// OnClosingView finds no callback.
    /// </summary>
    private void Answer(string? button)
    {
        (var answer, _answer) = (_answer, null);
        answer?.Invoke(button);
    }

    public sealed record Data(PaymentProduct Product, Action<string?> Answer) : IUiData;
}
