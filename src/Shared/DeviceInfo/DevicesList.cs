namespace Com.Tarvosk.Core.Frontend.DeviceInfo;

public readonly record struct DeviceName(string Model, string MarketName);

/// <summary>The names under which devices are sold.</summary>
public sealed class DevicesList : ConfiguredAsset
{
    public const string ResourcePath = "DeviceInfo/AndroidDevices";

    public DeviceName[] Devices { get; private set; } = [];

    public void Init(DeviceName[] devices) => Devices = devices;

    public static DevicesList? Load() => BuiltInResources.Find<DevicesList>(ResourcePath);

    /// <summary>Returns the name for a model. One that isn't listed keeps the model's own name.</summary>
    public bool TryGetDeviceName(string model, out string marketName)
    {
        var index = Array.FindIndex(Devices, device => device.Model == model);
        marketName = index < 0 ? model : Devices[index].MarketName;
        return index >= 0;
    }
}
