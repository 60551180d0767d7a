namespace Pallmere.Backend.SignOn;

/// <summary>A provider's proof of who has signed in, which the portal checks.</summary>
public interface ISingleSignOnSignature;
