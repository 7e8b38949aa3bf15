/*
 * Checks that a QR code is read from a camera picture and from a picture file, and that QRRead
 * reports its end once. The camera test works on bare pixels, while the others open the QRRead
 * scene and collect what OnFinish tells in ends. That handler is static, so Dispose has to clear
 * it after each test.
 */
using Kiln;
using Vesk.Social;

namespace Vesk.Tests.Pictures;

public sealed class CodeTests : UiTest
{
    const string Code = "4F7K-29QX-M";

    readonly string path = Path.Combine(Path.GetTempPath(), $"a code {Guid.NewGuid()}.png");
    readonly List<(string, QRRead.ResultType)> ends = [];

    [Theory]
    [InlineData(1280, 720, 496, 216, 288)]
    [InlineData(480, 640, 112, 192, 256)]
    public void A_code_in_the_middle_of_the_camera_is_read(int width, int height, int left, int top, int side)
    {
        var code = QRCodeHelper.Write(Code, side, side);
        var pixels = new byte[width * height * 4];
        // Copies the code row by row, four bytes a pixel. In the first case row 0 begins at (216 *
        // 1280 + 496) * 4 = 1107904.
        for (var y = 0; y < side; y++) code.AsSpan(y * side * 4, side * 4).CopyTo(pixels.AsSpan(((top + y) * width + left) * 4));
        // In both cases the range is a centred square with 0.4 of the height as its side: 720
        // gives 288, and (1280 - 288) / 2 gives 496.
        Assert.Equal(new(left, top, side, side), CaptureRange.Of(width, height));
        Assert.Equal(Code, QRCodeHelper.Read(pixels, width, height, CaptureRange.Of(width, height)));
        Assert.Null(QRCodeHelper.Read(pixels, width, height, new(0, 0, left, top)));
    }

    [Fact]
    public void A_picture_file_is_read_where_there_is_no_camera()
    {
        var reader = Open();
        Submit(reader, path);
        // There is no file at the path yet. The field must show a reason, and the reader must stay
        // open without reporting an end.
        StepUntil(() => reader.FileField.Get<FieldFace>()!.Reason.Text != "");
        Assert.Empty(ends);

        File.WriteAllBytes(path, QRCodeHelper.CreateQRCode(Code, 256, 256).ToPng());
        // Quotes, a file address and a line break, as a pasted path may have them, must not get in
        // the way.
        Submit(reader, $"\"{new Uri(path).AbsoluteUri}\"\n");
        StepUntil(() => ends.Count > 0);
        // Closing after a success must not add a Cancel to the list.
        Finger.Click(reader.CloseButton);
        StepSeconds(0.5);
        Assert.Equal([(Code, QRRead.ResultType.Success)], ends);
    }

    [Fact]
    public void Closing_is_told_once()
    {
        var reader = Open();
        for (var i = 0; i < 2; i++)
        {
            Finger.Click(reader.CloseButton);
            StepSeconds(0.6);
        }
        Assert.Equal([("", QRRead.ResultType.Cancel)], ends);
    }

    QRRead Open()
    {
        Scenes.Learn(new QRReadScene());
        QRRead.OnFinish = (text, result) => ends.Add((text, result));
        Scenes.Load("QRRead");
        Step(2);
        var reader = Scenes.First<QRRead>()!;
        reader.FilePage.ActiveSelf = true;
        return reader;
    }

    void Submit(QRRead reader, string text)
    {
        reader.FileField.Text = text;
        Finger.Click(reader.FileButton);
        StepSeconds(0.5);
    }

    public override void Dispose()
    {
        base.Dispose();
        QRRead.OnFinish = null;
        File.Delete(path);
    }
}
