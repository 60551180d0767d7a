/*
 * Describes failures of the payment library, with one text for players and one for developers.
 * PaymentError keeps its message inside its StatusMessage, so the two can't disagree.
 */
namespace Pallmere.Backend.Payment;

public sealed record StatusMessage
{
    public static StatusMessage None { get; } = new();

    public int Code { get; init; }

    public string DeveloperMessage { get; init; } = "";

    public string LocalizedMessage { get; init; } = "";

    public bool HasLocalizedMessage => LocalizedMessage.Length > 0;

    public override string ToString() =>
        $"{(HasLocalizedMessage ? LocalizedMessage + "\n\n" : "")}Internal error: {Code}\nDev message: {DeveloperMessage}";
}

public sealed record PaymentError
{
    public PaymentError()
    {
    }

    public PaymentError(PaymentErrorCode code, string message) => (ErrorCode, Message) = (code, message);

    public PaymentErrorCode ErrorCode { get; init; }

    public StatusMessage StatusMessage { get; init; } = new();

    public string Message
    {
        get => StatusMessage.DeveloperMessage;
        // Copies the status with a new developer text and keeps its code and localized text. In an
        // initializer, a StatusMessage set after Message replaces this text again.
        init => StatusMessage = StatusMessage with { DeveloperMessage = value };
    }

    public string BuildFormattedMessage() => $"{StatusMessage}\nMain error: {ErrorCode} ({(int)ErrorCode})";

    /// <summary>
    /// Errors are equal when code and developer message match. The status code and localized text
    /// don't count, and GetHashCode must use the same two members.
    /// </summary>
    public bool Equals(PaymentError? other) => other != null && (ErrorCode, Message) == (other.ErrorCode, other.Message);

    public override int GetHashCode() => HashCode.Combine(ErrorCode, Message);
}

public sealed record PaymentPurchaseError(PaymentPurchase? Purchase, PaymentError? Error);
