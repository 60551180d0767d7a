using Pallmere.Engine.Canvas.Pictures;

namespace Pallmere.Backend.Campaigns;

public enum ImageState
{
    NotDownloaded = 0,
    Downloading = 1,
    Persisted = 2,
}

/// <summary>A campaign's picture: first an address, then a file in the data folder, then a texture.</summary>
public sealed class CachedWebImage(string? url)
{
    private string? _imagePath;

    public ImageState State { get; set; }

    public string ImageUrl { get; } = url?.StartsWith("//", StringComparison.Ordinal) == true ? "https:" + url : url ?? "";

    /// <summary>None until it is loaded, and when the bytes are no picture.</summary>
    public Sprite? Image { get; private set; }

    /// <summary>The address comes from outside, so nothing stays in it that could name another folder.</summary>
    public static string FileNameOf(string name) =>
        string.Concat(name.Where(letter => !char.IsControl(letter) && !"/:\\*?\"<>|".Contains(letter))).Replace('.', '_') + ".png";

    /// <summary>What can't be written is kept in memory.</summary>
    public void SaveImage(byte[] binaryImageData, string filename)
    {
        var path = Path.Combine(DataFolder.Path, FileNameOf(filename));
        if (CrmFiles.Try(() => SafeFile.Write(path, stream => stream.Write(binaryImageData))))
            _imagePath = path;
        else
            Decode(binaryImageData);
        State = ImageState.Persisted;
    }

    public void LoadTexture()
    {
        if (_imagePath != null && !CrmFiles.Try(() => Decode(File.ReadAllBytes(_imagePath))) && Image == null)
            State = ImageState.NotDownloaded;
    }

    public void UnloadTexture()
    {
        Image?.Dispose();
        Image = null;
    }

    public void DeleteImageFile()
    {
        UnloadTexture();
        if (_imagePath != null)
            CrmFiles.Try(() => SafeFile.Delete(_imagePath));
        _imagePath = null;
        State = ImageState.NotDownloaded;
    }

    private void Decode(byte[] bytes)
    {
        UnloadTexture();
        try
        {
            Image = Sprite.FromImageFile(ImageUrl, bytes);
        }
        catch (Exception exception) when (exception is InvalidDataException or ArgumentException)
        {
            CoreLogger.Warning(CrmLogger.Crm_Service, exception.Message);
        }
    }
}

internal static class CrmFiles
{
    /// <summary>All these files can be fetched again, so a disk that fails is no reason to stop.</summary>
    public static bool Try(Action access, string complaint = "Campaign file not available")
    {
        try
        {
            access();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            CoreLogger.Warning(CrmLogger.Crm_Service, $"{complaint}: {exception.Message} ");
            return false;
        }
    }
}
