namespace Pallmere.Design;

internal sealed class EnergySheet : ISheet
{
    public void Write()
    {
        Set(new ZoneEnergyConfig { EnergyFillDuration = 60, RiftEnergyFillDuration = 60, MergeTwoEnergyFillDuration = 60 });

        // The values are in hundredths of the energy that one diamond buys.
        Set(new ZoneEnergyHardCurrencyConversionConfig
        {
            ConversionDivisor = 500, RiftConversionDivisor = 500, MergeTwoConversionDivisor = 500,
        });
    }
}
