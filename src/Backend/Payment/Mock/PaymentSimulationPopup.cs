namespace Pallmere.Backend.Payment;

/// <summary>Asks the player how a purchase in the mock store shall end.</summary>
public sealed class PaymentSimulationPopup(MockProviderSimulations simulations)
{
    private readonly List<Action<MockSimulationOptions>> _unanswered = [];

    /// <summary>Shows the question. Without it, purchases end as the settings say.</summary>
    public Action<PaymentProduct>? Show { get; set; }

    public void ShowPopup(PaymentProduct product, Action<MockSimulationOptions> callback)
    {
        if (Show == null)
        {
            callback(simulations.Settings);
            return;
        }

        _unanswered.Add(callback);
        Show(product);
    }

    /// <summary>Takes the name of the button that was clicked. Any name but those of the four buttons cancels the purchase.</summary>
    public void Answer(string? button)
    {
        var options = button switch
        {
            "successful" => MockSimulationOptions.None,
            "successful-slow" => MockSimulationOptions.PurchaseAsPending,
            "failed" => MockSimulationOptions.FailPurchase,
            "failed-slow" => MockSimulationOptions.PurchaseAsPending | MockSimulationOptions.FailPurchase,
            _ => MockSimulationOptions.CancelPurchase,
        };
        var callbacks = _unanswered.ToList();
        _unanswered.Clear();
        callbacks.ForEach(callback => callback(options));
    }
}
