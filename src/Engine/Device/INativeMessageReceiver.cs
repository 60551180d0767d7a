namespace Pallmere.Engine.Device;

/// <summary>A component that takes text messages from native code.</summary>
public interface INativeMessageReceiver
{
    void OnNativeMessage(string method, string text);
}
