/*
 * Holds the web client ID that NativeWrapperAndroid passes on when a signature is requested.
 */
namespace Pallmere.Backend.SignOn;

public sealed class SingleSignOnSettings
{
    public string? WebClientIDAndroid { get; init; }
}
