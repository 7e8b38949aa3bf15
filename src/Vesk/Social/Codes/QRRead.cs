using System.Numerics;

namespace Vesk.Social;

/// <summary>
/// Looks for a QR code in what the camera sees; without a camera it reads a picture file. It reports the result once, to
/// <see cref="OnFinish"/>, and whoever opened the scene closes it.
/// </summary>
public sealed class QRRead : Component
{
    const double Pause = 0.2;
    const long MostBytes = 32 * 1024 * 1024;

    static readonly RunScoped<Action<string, ResultType>?> onFinish = new();

    bool isOver;

    public enum ResultType
    {
        Success,
        CameraNone,
        Cancel
    }

    /// <summary>Called with the text that was read. Set it before the scene is loaded.</summary>
    public static Action<string, ResultType>? OnFinish
    {
        get => onFinish.Value;
        set => onFinish.Value = value;
    }

    public required WebcamTextureAdjuster WebCam { get; init; }

    /// <summary>Marks where a code is looked for.</summary>
    public required Actor Frame { get; init; }

    /// <summary>Replaces the view when there is no camera.</summary>
    public required Actor FilePage { get; init; }

    /// <summary>The path of a picture file.</summary>
    public required TextField FileField { get; init; }

    public required SimplePressButtonPane FileButton { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }

    protected override void Awake()
    {
        CloseButton.SEName = UiSound.Back;
        CloseButton.OnReactionComplete = _ => Finish("", ResultType.Cancel);
        FileButton.OnReactionComplete = _ => Run(ReadFile);
        FileField.Submitted = _ => Run(ReadFile);
        WebCam.StartCamera();
        Run(Search);
    }

    protected override void Update()
    {
        if (isOver) return;
        if (!WebCam.IsAuthorization && !FilePage.ActiveSelf) FilePage.ActiveSelf = true;
        if (WebCam.WebcamTexture is not { } texture) return;
        var range = CaptureRange.Of(texture.Width, texture.Height);
        Frame.ActiveSelf = true;
        Frame.Rect.SizeDelta = WebCam.CameraImage.Rect.Size * new Vector2((float)range.Width / texture.Width, (float)range.Height / texture.Height);
    }

    async Task Search()
    {
        while (!isOver)
        {
            if (WebCam.WebcamTexture is { Width: var width, Height: var height })
            {
                var pixels = WebCam.Pixels;
                var text = await Own(Task.Run(() => QRCodeHelper.Read(pixels, width, height, CaptureRange.Of(width, height))));
                if (!string.IsNullOrEmpty(text)) Finish(text, ResultType.Success);
            }
            await UnscaledSeconds(Pause);
        }
    }

    async Task ReadFile()
    {
        var path = PathOf(FileField.Text);
        if (path.Length == 0) return;
        FileField.SetError(null);
        if (await Own(Task.Run(() => Read(path))) is { Length: > 0 } text) Finish(text, ResultType.Success);
        else FileField.SetError(GameText.GetText("Label_Qr_NoCode"));
    }

    void Finish(string text, ResultType result)
    {
        if (isOver) return;
        isOver = true;
        CloseButton.Interactable = FileButton.Interactable = false;
        WebCam.Close();
        OnFinish?.Invoke(text, result);
    }

    /// <summary>File managers copy a file as an address, and some put it in quotation marks.</summary>
    static string PathOf(string text)
    {
        text = text.Trim().Trim('"', '\'');
        return Uri.TryCreate(text, UriKind.Absolute, out var address) && address.IsFile ? address.LocalPath : text;
    }

    static string? Read(string path)
    {
        try
        {
            var file = new FileInfo(path);
            return file.Exists && file.Length <= MostBytes && PictureFiles.Read(File.ReadAllBytes(path)) is { } picture ? QRCodeHelper.Read(picture) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or NotSupportedException or ArgumentException)
        {
            Log.Info($"The picture could not be read: {e.Message}");
            return null;
        }
    }
}
