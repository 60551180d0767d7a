/*
 * Checks how a device is classed by its size and how the device service keeps its answers. The
 * first test calls the Android calculation directly with given numbers, while the others register
 * the desktop classes and read the machine they run on.
 */
using System.Numerics;
using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Pallmere.Shared.NativeClasses;

namespace Pallmere.Shared.Tests.DeviceInfo;

public sealed class DeviceInfoServiceTests : IDisposable
{
    public void Dispose() => GameHost.Clear();

    /// <summary>
    /// The density is the short side times 160 divided by the dots per inch, cut to a whole number:
    /// 1600 * 160 / 240 gives 1066. Tablets start at 600. Zero dots per inch gives int.MinValue,
    /// which counts as a phone.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, 420, 411, "PHONE")]
    [InlineData(2560, 1600, 240, 1066, "TABLET")]
    [InlineData(600, 900, 160, 600, "TABLET")]
    [InlineData(599, 900, 160, 599, "PHONE")]
    [InlineData(1080, 2340, 0, int.MinValue, "PHONE")]
    public void The_short_side_tells_phones_from_tablets(int width, int height, float dotsPerInch, int density, string type)
    {
        var found = DeviceInfoNativeWrapperAndroid.PixelDensityOf(new Vector2(width, height), dotsPerInch);
        Assert.Equal((density, type), (found, DeviceInfoNativeWrapperAndroid.TypeOf(found)));
    }

    [Fact]
    public void The_machine_is_asked_once_unless_it_must_be()
    {
        DesktopClasses.Register();
        var service = new DeviceInfoService();
        var info = service.ReadDeviceInfo();
        Assert.Same(info, service.ReadDeviceInfo());
        Assert.NotSame(info, service.ReadDeviceInfo(forceUpdate: true));
        // The name of the machine must not get into the text of the device information.
        Assert.DoesNotContain(Environment.MachineName, info.ToString());
    }

    [Fact]
    public void A_model_that_no_list_names_is_its_own_name()
    {
        DesktopClasses.Register();
        var service = new DeviceInfoService();
        Assert.Equal("", service.GetDeviceInfoExtras().HumanReadableDeviceName);

        var devices = new DevicesList();
        devices.Init([new DeviceName("Other", "Best Phone")]);
        BuiltInResources.Add(DevicesList.ResourcePath, () => devices);
        // The list names only another model, so the identifier itself is expected. The forced
        // update asks again now that a list exists.
        Assert.Equal(service.ReadDeviceInfo().DeviceModelIdentifier, service.GetDeviceInfoExtras(forceUpdate: true).HumanReadableDeviceName);
    }
}
