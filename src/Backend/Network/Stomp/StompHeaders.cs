/*
 * Names the headers of the STOMP frames, so that the code that writes a header and the code that
 * reads it share one key. StompMessage compares these names exactly, including upper and lower
 * case.
 */
namespace Pallmere.Backend.Network;

public static class StompHeaders
{
    public const string AcceptVersion = "accept-version";
    public const string ContentLength = "content-length";
    public const string Destination = "destination";
    public const string HeartBeat = "heart-beat";
    public const string Host = "host";
    public const string Id = "id";
    public const string Message = "message";
    public const string Passcode = "passcode";
    public const string Receipt = "receipt";
    /// <summary>
    /// Under STOMP, the server's answer repeats here the value that SendMessage put into "receipt".
    /// </summary>
    public const string ReceiptId = "receipt-id";

    public const string Correlation = "X-Correlation";
    public const string Method = "X-SocketServer-Method";
    public const string Plugin = "X-SocketServer-Plugin";
    public const string Resume = "X-SocketServer-Resume";
    public const string ResumeFailReason = "X-SocketServer-ResumeFailReason";
    /// <summary>
    /// Sent with the subscription when an id from an earlier connection is known.
    /// </summary>
    public const string ResumeFrom = "X-SocketServer-ResumeFrom";
    public const string ResumeId = "X-SocketServer-ResumeId";
    public const string Topic = "X-SocketServer-Topic";
    public const string Uuid = "X-UUID";
}
