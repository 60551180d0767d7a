/*
 * Uses BaseTkPayment's behaviour as it is, under the tag MobileTkPayment.
 */
namespace Pallmere.Backend.Payment;

public sealed class ProviderWrapperStandaloneBrowserTkPayment : BaseTkPayment
{
    public override PaymentProviderTag ProviderTag => PaymentProviderTag.MobileTkPayment;
}
